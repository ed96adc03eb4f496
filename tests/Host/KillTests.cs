/*
 * Kills a running game in a child process and then starts it again on what it left on disk. KillAt
 * runs in parallel, one child for each moment, and returns the coins that must have survived. The
 * loop after it goes through the folders one at a time, opens a Stage on each, compares the coins
 * and plays on until map 2 is there. The two halves meet in the folder named after the moment, so
 * a child has to be gone before its folder is opened again.
 */
using System.Diagnostics;
using Lobbyhop.LocalServices;

namespace Lobbyhop.Tests;

/// <summary>Kills the running game at moments when it has its hands full.</summary>
public sealed class KillTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("lobbyhop").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void The_game_starts_again_and_has_all_but_the_last_second()
    {
        string[] moments = ["DownloadData", "Map", "downloading", "unpacking", "downloaded"];
        // ToList ends the query, so the loop below starts after the last kill. PLINQ may hand
        // results back in another order, which is why each one carries its moment.
        var saved = moments.AsParallel().WithDegreeOfParallelism(moments.Length).Select(moment => (moment, KillAt(moment))).ToList();
        foreach (var (moment, coins) in saved)
        {
            using var server = new LocalServer(new());
            using var stage = new Stage(new StageOptions { DataFolder = Path.Combine(folder, moment) });
            (stage.Http.LocalServer, stage.Http.Patience) = (server.Address, Timeout.InfiniteTimeSpan);
            Assert.True(DataManager.Get().GetCoin(1) >= coins, $"{moment}: {DataManager.Get().GetCoin(1)} coins of {coins}");
            GameStart.Begin(stage);
            stage.PlayUntil(() => stage.Scenes.Name == SCENE_NAME.MAP);
            if (!BundleGamePlayManager.IsDownloaded(2)) BundleGamePlayManager.CheckAutoDownLoad();
            stage.PlayUntil(() => BundleGamePlayManager.IsDownloaded(2) && stage.Layouts.Has("Maps/map2"));
        }
    }

    /// <summary>Returns the coins that the player had a second before the end.</summary>
    int KillAt(string moment)
    {
        string data = Path.Combine(folder, moment);
        Directory.CreateDirectory(data);
        File.WriteAllText(Path.Combine(data, "preferences.json"), """{"Game":{"hot_1_i":"{\"lvl\":20,\"pc\":0}"},"Device":{}}""");
        using var server = new LocalServer(new());
        if (moment == "downloading")
            server.Troubles["/content/Hotel2.zip"] = new() { CutAfter = 5_000_000, Delay = Timeout.InfiniteTimeSpan };

        using var game = Process.Start(new ProcessStartInfo("dotnet", [typeof(Victim).Assembly.Location, "play", data, server.Address])
        {
            RedirectStandardOutput = true,
        })!;
        int earned = 0;
        bool reached = false;
        // ReadLine gives null once the child's output is closed. Until then the loop goes on after
        // the kill, and coin lines still in the pipe raise the demand.
        while (game.StandardOutput.ReadLine() is { } line)
        {
            // A numeric line updates the coins and then falls through to the continue below, as it
            // names no moment.
            if (int.TryParse(line, out int coins)) earned = coins;
            // Unpacking may be over before anybody sees it.
            if (reached || line != moment && line != "downloaded") continue;
            reached = true;
            game.Kill();
        }
        Assert.True(reached, moment);
        // If 250 was the last number read, the next start has to show at least 240.
        return earned - 10;
    }
}
