/*
 * Starts both programs in turn for nine rounds and compares the medians of real and processor
 * time. Each program keeps one temporary data folder through all its rounds, so only its first
 * start finds the folder empty.
 */
using System.Diagnostics;

/// <summary>Starts two builds of the game in turns, each until it says that its first screen is seen.</summary>
static class StartTimes
{
    const int Rounds = 9;

    public static void Print(string program, string older)
    {
        var (folder, olderFolder) = (Directory.CreateTempSubdirectory("bench"), Directory.CreateTempSubdirectory("bench"));
        // Alternating the two lets a slow spell of the machine touch both; ToList runs the starts
        // once, before the two comparisons read them.
        var rounds = Enumerable.Range(0, Rounds).Select(_ => (Now: Start(program, folder), Before: Start(older, olderFolder))).ToList();
        Compare("real time", rounds.Select(static r => r.Now.Real), rounds.Select(static r => r.Before.Real));
        Compare("processor time", rounds.Select(static r => r.Now.Processor), rounds.Select(static r => r.Before.Processor));
        folder.Delete(recursive: true);
        olderFolder.Delete(recursive: true);
    }

    static void Compare(string what, IEnumerable<double> times, IEnumerable<double> olderTimes)
    {
        var (now, before) = (Report.Median(times), Report.Median(olderTimes));
        // 600 ms against 500 ms gives 1.2, which still meets the bound.
        Report.Bound($"{what}, {now:0} ms against {before:0} ms", now / before, 1.2);
    }

    static (double Real, double Processor) Start(string program, DirectoryInfo data)
    {
        var watch = Stopwatch.StartNew();
        var start = new ProcessStartInfo(program, ["--times", "--silent", "--data", data.FullName]) { RedirectStandardOutput = true };
        using var game = Process.Start(start)!;
        // A null line means that the output ended before the awaited words came.
        for (string line = ""; !line.EndsWith("is seen");)
            line = game.StandardOutput.ReadLine() ?? throw new InvalidOperationException($"{program} showed nothing.");
        // Both times are read while the game still runs, so ending it is not counted.
        var times = (watch.Elapsed.TotalMilliseconds, game.TotalProcessorTime.TotalMilliseconds);
        game.Kill();
        game.WaitForExit();
        return times;
    }
}
