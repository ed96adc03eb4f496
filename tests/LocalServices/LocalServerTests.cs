using Lobbyhop.LocalServices;

namespace Lobbyhop.Tests;

public class LocalServerTests
{
    [Fact]
    public void A_server_that_cannot_start_says_why_and_lets_the_game_end()
    {
        string folder = Directory.CreateTempSubdirectory("server").FullName;
        Directory.CreateDirectory(Path.Combine(folder, "server"));
        File.WriteAllText(Path.Combine(folder, "server/server.db"), new string('x', 5000));
        using var complaints = new Complaints();
        string[] told = [];
        new LocalServer(new() { DataFolder = folder }).Dispose();
        Assert.True(SpinWait.SpinUntil(() => (told = complaints.Take()).Length > 0, TimeSpan.FromMinutes(1)));
        Assert.StartsWith("The local server: ", told[0]);
        Directory.Delete(folder, recursive: true);
    }
}
