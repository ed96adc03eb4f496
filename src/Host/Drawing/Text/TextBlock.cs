using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>A text laid out in a box. y points down, from the same corner as the box.</summary>
sealed class TextBlock
{
    /// <summary>From the middle of the capitals to the baseline, as a fraction of the font size.</summary>
    const float HalfCapital = .357f;

    /// <summary>The height of one line, as a multiple of the font size.</summary>
    const float LineNeeds = 1.1f;

    /// <summary>Wrapped text stays readable, even if it does not fit.</summary>
    const float SmallestZoom = .4f;

    public required IReadOnlyList<TextLine> Lines { get; init; }
    public required SKRect Box { get; init; }
    public required TextAlign Align { get; init; }
    public required TextVerticalAlign VerticalAlign { get; init; }
    public required float Spacing { get; init; }

    /// <summary>Below 1 where the text had to shrink.</summary>
    public required float Zoom { get; init; }

    public static float HeightOf(IReadOnlyList<TextLine> lines, float spacing) => lines.Sum(line => line.Size) * spacing;

    /// <summary>The largest zoom, up to 1, at which the text fits a box. Shrinking is preferred to breaking a word.</summary>
    public static float FittingZoom(List<Piece> pieces, SKSize box, bool wrap, TextStyle style)
    {
        float rim = style.Rim * 2;
        if (!wrap)
        {
            var lines = TextLine.Break(pieces, 0, style.Size);
            return Math.Min(Shrink(box.Width, lines.Max(line => line.Width) + rim), Shrink(box.Height, Needed(lines, style.LineSpacing)));
        }
        if (box.Width <= 0 || box.Height <= 0 || pieces.Count == 0) return 1;
        float zoom = Shrink(box.Width, pieces.Max(piece => piece.Width) + rim);
        while (zoom > SmallestZoom
            && Needed(TextLine.Break(pieces, box.Width / zoom - rim, style.Size), style.LineSpacing) * zoom > box.Height) zoom *= .96f;
        return Math.Max(zoom, SmallestZoom);
    }

    /// <summary>A box of size 0 sets no limit.</summary>
    static float Shrink(float room, float needed) => room > 0 && needed > room ? room / needed : 1;

    static float Needed(IReadOnlyList<TextLine> lines, float spacing) =>
        HeightOf(lines, spacing) - lines[^1].Size * Math.Max(0, spacing - LineNeeds);

    /// <summary>Reports each piece's position: its left end on the baseline.</summary>
    public void Place(Action<Piece, float, float> place)
    {
        float height = HeightOf(Lines, Spacing) * Zoom;
        float top = VerticalAlign switch
        {
            TextVerticalAlign.Top => Box.Top,
            TextVerticalAlign.Bottom => Box.Bottom - height,
            _ => Box.MidY - height / 2,
        };
        foreach (var line in Lines)
        {
            float x = StartOf(line), size = line.Size * Zoom;
            float baseline = top + size * Spacing / 2 + size * HalfCapital;
            foreach (var piece in line.Pieces)
            {
                place(piece, x, baseline);
                x += piece.Width * Zoom;
            }
            top += size * Spacing;
        }
    }

    /// <summary>Its left end.</summary>
    public float StartOf(TextLine line) => Align switch
    {
        TextAlign.Left => Box.Left,
        TextAlign.Right => Box.Right - line.Width * Zoom,
        _ => Box.MidX - line.Width * Zoom / 2,
    };
}
