namespace LinkDot;

/// <summary>A level file.</summary>
public sealed class LinkDotData
{
    /// <summary>Rows and columns. The board is always r by r.</summary>
    public int r, c;

    /// <summary>Points for solving it.</summary>
    public int p = 1;

    /// <summary>In seconds.</summary>
    public int time = 20;

    /// <summary>The solution, a path for each colour. The ends of a path are that colour's dots.</summary>
    public List<Line> l = [];

    public sealed record Line(List<Point> v);

    /// <summary>Column and row, from the lower left.</summary>
    public readonly record struct Point(int x, int y);

    public static string FileOf(int level) => $"link_dot/LevelData/Level_{level}.json";
}
