/// <summary>
/// Prints measurements against upper limits, and picks medians: of an even count, the upper middle
/// value.
/// </summary>
static class Report
{
    public static void Bound(string what, double value, double most) =>
        Console.WriteLine($"  {what}: {value:0.##} (at most {most}){(value > most ? "  MISSED" : "")}");

    public static double Median(IEnumerable<double> values)
    {
        var sorted = values.Order().ToList();
        return sorted[sorted.Count / 2];
    }
}
