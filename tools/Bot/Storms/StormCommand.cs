using System.Diagnostics;

namespace Lobbyhop.Bot;

/// <summary>Runs storms and prints a line for each, then the screens that they have reached and the popups that they have not.</summary>
static class StormCommand
{
    /// <param name="seeds">"7" or "1-20".</param>
    /// <returns>True when all have passed.</returns>
    public static bool Run(string seeds, int steps, string? pictures)
    {
        string[] ends = seeds.Split('-', 2);
        if (!int.TryParse(ends[0], out int first) || !int.TryParse(ends[^1], out int last) || last < first)
            throw new ArgumentException($"--seeds cannot be '{seeds}'.");
        var reached = new HashSet<string>();
        bool passed = true;
        for (int seed = first; seed <= last; seed++)
        {
            var watch = Stopwatch.StartNew();
            try
            {
                reached.UnionWith(Storm.Run(seed, steps, pictures));
                Console.WriteLine($"ok      seed {seed} ({watch.Elapsed.TotalSeconds:0.0} s)");
            }
            catch (Exception e)
            {
                passed = false;
                LoggedErrors.Take();
                Console.WriteLine($"FAILED  seed {seed}: {(e is CheckFailedException ? e.Message : e)}");
            }
        }
        Console.WriteLine($"Reached: {string.Join(' ', reached.Select(Path.GetFileName).Order())}");
        Console.WriteLine($"Popups that were not reached: {string.Join(' ', ScreenWatch.Unopened(reached).DefaultIfEmpty("none"))}");
        return passed;
    }
}
