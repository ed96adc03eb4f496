/*
 * Runs the tours one after another and goes on after a failure, so that one run reports on them
 * all. Each tour that passes adds the popups it opened to a shared set.
 */
using System.Diagnostics;

namespace Lobbyhop.Bot;

/// <summary>Runs tours and prints a line for each, and after all tours the popups that none of them has opened.</summary>
static class TourCommand
{
    /// <param name="names">Empty: all tours.</param>
    /// <returns>True when all have passed.</returns>
    public static bool Run(IReadOnlyList<string> names, string language, string? pictures)
    {
        // Checked before the first tour starts, so a misspelt name fails at once.
        if (names.FirstOrDefault(n => !Tour.All.ContainsKey(n)) is { } unknown)
            throw new ArgumentException($"There is no tour '{unknown}', but {string.Join(", ", Tour.All.Keys)}.");
        var opened = new HashSet<string>();
        bool passed = true;
        foreach (string name in names.Count > 0 ? names : Tour.All.Keys)
        {
            var watch = Stopwatch.StartNew();
            try
            {
                opened.UnionWith(Tour.Run(name, language, pictures));
                Console.WriteLine($"ok      {name} ({watch.Elapsed.TotalSeconds:0.0} s)");
            }
            catch (Exception e)
            {
                passed = false;
                // Tour.Run leaves logged errors behind when a tour throws; taken here, they cannot
                // fail the next one.
                LoggedErrors.Take();
                Console.WriteLine($"FAILED  {name}: {(e is CheckFailedException ? e.Message + PlacesInTour(e) : e)}");
            }
        }
        // Only a full run can tell, since a selection of tours leaves popups out anyway.
        if (names.Count == 0)
            Console.WriteLine($"Popups that were not opened: {string.Join(' ', ScreenWatch.Unopened(opened).DefaultIfEmpty("none"))}");
        return passed;
    }

    /// <summary>
    /// Keeps only frames of methods declared in a tour class, which leaves out helpers of Tour
    /// itself such as Check and Expect.
    /// </summary>
    static string PlacesInTour(Exception e) => string.Concat(new StackTrace(e, fNeedFileInfo: true).GetFrames()
        .Where(static f => f.GetMethod()?.DeclaringType?.IsSubclassOf(typeof(Tour)) == true)
        .Select(static f => $"\n        at {Path.GetFileName(f.GetFileName())}:{f.GetFileLineNumber()}"));
}
