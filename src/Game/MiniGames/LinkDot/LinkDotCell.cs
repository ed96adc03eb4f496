namespace LinkDot;

public sealed class LinkDotCell(int row, int col)
{
    public const int NoColor = -1;

    public int row { get; } = row;
    public int col { get; } = col;
    public bool isDot { get; set; }

    /// <summary>Of its dot, or of the path that runs through it.</summary>
    public int color { get; set; } = NoColor;

    /// <summary>Part of a path. A dot counts only once a path starts or ends on it.</summary>
    public bool filled { get; set; }

    /// <summary>Part of a path that a hint has laid.</summary>
    public bool locked { get; set; }

    /// <summary>Whether the route to a partner dot may lead through it.</summary>
    public bool walkable => !isDot && !locked;
}
