/*
 * Starts a server on a database file of 5000 letters x, disposes it at once and expects the log to
 * give the reason.
 */
using Lobbyhop.LocalServices;

public class LocalServerTests
{
    [Fact]
    public void A_server_that_cannot_start_says_why_and_lets_the_game_end()
    {
        string folder = Directory.CreateTempSubdirectory("server").FullName;
        Directory.CreateDirectory(Path.Combine(folder, "server"));
        File.WriteAllText(Path.Combine(folder, "server/server.db"), new string('x', 5000));
        string told = "";
        Log.Written += Note;
        new LocalServer(new() { DataFolder = folder }).Dispose();
        // The line may come only after Dispose has returned, so the listener stays subscribed
        // while this waits up to a minute.
        Assert.True(SpinWait.SpinUntil(() => told != "", TimeSpan.FromMinutes(1)));
        Log.Written -= Note;
        Assert.StartsWith("The local server: ", told);
        Directory.Delete(folder, recursive: true);

        void Note(LogLine line) => told = line.Text;
    }
}
