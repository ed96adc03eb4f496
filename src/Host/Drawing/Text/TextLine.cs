namespace Lobbyhop.Host.Drawing;

/// <summary>The pieces of one line, in visual order.</summary>
sealed class TextLine(List<Piece> pieces, float emptySize)
{
    /// <summary>How much longer a line may get in order to end at a clause.</summary>
    const float Sense = 1.25f;

    public IReadOnlyList<Piece> Pieces => pieces;

    /// <summary>Without the spaces a broken line ends with.</summary>
    public float Width { get; } = pieces.Sum(piece => piece.Width);

    /// <summary>Of the largest letters in it.</summary>
    public float Size { get; } = pieces.Count == 0 ? emptySize : pieces.Max(piece => piece.Look.Size);

    /// <summary>No more lines than a width needs, but about equally long, so that no word is left alone on the last one.</summary>
    public static List<TextLine> BreakEvenly(List<Piece> pieces, float width, float emptySize)
    {
        var lines = Break(pieces, width, emptySize);
        float tooNarrow = 0, enough = width;
        while (lines.Count > 1 && enough - tooNarrow > emptySize / 4)
        {
            float middle = (tooNarrow + enough) / 2;
            var narrower = Break(pieces, middle, emptySize);
            bool fits = narrower.Count <= lines.Count && pieces.All(piece => piece.Width <= middle);
            if (fits) (lines, enough) = (narrower, middle);
            else tooNarrow = middle;
        }
        return lines.Count == 1 ? lines : BreakAfterPhrase(pieces, lines.Count, Math.Min(width, enough * Sense), emptySize) ?? lines;
    }

    /// <summary>The same number of lines, with one of them ending at a clause; null if that is not possible.</summary>
    static List<TextLine>? BreakAfterPhrase(List<Piece> pieces, int count, float width, float emptySize)
    {
        if (pieces.Exists(piece => piece.Kind == PieceKind.NewLine)) return null;
        return Enumerable.Range(1, Math.Max(0, pieces.Count - 2))
            .Where(at => pieces[at].Kind == PieceKind.Space && pieces[at - 1].EndsPhrase)
            .Select(at => new[] { pieces[..at], pieces[(at + 1)..] }.SelectMany(part => BreakEvenly(part, width, emptySize)).ToList())
            .Where(lines => lines.Count == count)
            .MinBy(lines => lines.Max(line => line.Width));
    }

    /// <summary>Fills lines up to a width; 0: breaks only where the text does.</summary>
    public static List<TextLine> Break(List<Piece> pieces, float width, float emptySize)
    {
        var lines = new List<TextLine>();
        var line = new List<Piece>();
        float used = 0;

        void End(bool broken)
        {
            if (broken)
                while (line.Count > 0 && line[^1].Kind == PieceKind.Space) line.RemoveAt(line.Count - 1);
            if (line.Count > 0) Directions.Reorder(line);
            lines.Add(new(line, emptySize));
            (line, used) = ([], 0);
        }

        void Add(Piece piece)
        {
            if (width > 0 && piece.Kind != PieceKind.Space && used + piece.Width > width + .01f && line.Count > 0)
            {
                // Back to the last place where the line may end, so that "(word)!" stays in one piece.
                int from = line.Count;
                if (!piece.CanBreakBefore)
                {
                    do from--; while (from > 0 && !line[from].CanBreakBefore);
                }
                if (from > 0)
                {
                    var rest = line.GetRange(from, line.Count - from);
                    line.RemoveRange(from, line.Count - from);
                    End(broken: true);
                    foreach (var moved in rest) Add(moved);
                }
            }
            line.Add(piece);
            used += piece.Width;
        }

        foreach (var piece in pieces)
        {
            if (piece.Kind == PieceKind.NewLine) End(broken: false);
            else if (width > 0 && piece.Width > width)
                foreach (var letter in piece.SplitIntoLetters()) Add(letter);
            else if (piece.Kind != PieceKind.Space || line.Count > 0 || lines.Count == 0) Add(piece);
        }
        End(broken: false);
        return lines;
    }
}
