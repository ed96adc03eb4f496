/*
 * Prints, for three layouts, the node count, the time of the first making and the mean time of a
 * copy. The caller's stage makes each layout, and the copies are taken from that same made tree.
 */
using System.Diagnostics;
using System.Reflection;

/// <summary>What it takes to read a layout, to make it again, and to copy a row of a list.</summary>
static class LayoutTimes
{
    public static void Print(Stage stage)
    {
        Assembly.Load("Lobbyhop.Game");
        foreach (string path in (string[])["Loading/UILoading", "Hotels/hotel1", "People/OrderBubble"])
        {
            var watch = Stopwatch.StartNew();
            var made = stage.Layouts.Make(path);
            double first = watch.Elapsed.TotalMilliseconds;
            Console.WriteLine($"  {path}: {Count(made)} nodes, {first:0.0} ms for the first, {Microseconds(() => made.Copy()):0} us for each copy");
        }
    }

    static int Count(Node node) => 1 + node.Children.Sum(Count);

    static double Microseconds(Action action)
    {
        const int rounds = 500;
        // These uncounted rounds come first, so that compiling the action does not weigh on the
        // mean.
        for (int i = 0; i < rounds; i++) action();
        var watch = Stopwatch.StartNew();
        for (int i = 0; i < rounds; i++) action();
        return watch.Elapsed.TotalMicroseconds / rounds;
    }
}
