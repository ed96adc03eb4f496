namespace Lobbyhop.Host.Drawing;

enum PieceKind { Word, Space, NewLine, Picture }

/// <summary>An unbreakable unit of a line: a word or a part of one, a space, or a picture.</summary>
sealed class Piece
{
    public required PieceKind Kind { get; init; }
    public required Span Look { get; init; }

    /// <summary>Its place in the text.</summary>
    public required int Start { get; init; }
    public required int Length { get; init; }

    /// <summary>Odd: from right to left.</summary>
    public byte Level { get; init; }
    public bool CanBreakBefore { get; init; }

    /// <summary>The piece ends a sentence or a clause.</summary>
    public bool EndsPhrase { get; init; }
    public Typeface? Typeface { get; init; }
    public Glyph[] Glyphs { get; init; } = [];
    public Sprite? Picture { get; init; }

    /// <summary>Without best fit.</summary>
    public float Width { get; init; }
    public bool RightToLeft => (Level & 1) == 1;

    /// <summary>The distance from the piece's left edge to the caret before that text index.</summary>
    public float CaretAt(int index)
    {
        float before = 0;
        foreach (var glyph in Glyphs)
            if (glyph.Index < index) before += glyph.Advance * Look.Size;
        return RightToLeft ? Width - before : before;
    }

    /// <summary>For words that are longer than a line.</summary>
    public IEnumerable<Piece> SplitIntoLetters()
    {
        if (Glyphs.Length < 2) return [this];
        return Glyphs.GroupBy(glyph => glyph.Index).OrderBy(letter => letter.Key).Select(letter =>
        {
            float start = letter.Min(glyph => glyph.X);
            var glyphs = letter.Select(glyph => glyph with { X = glyph.X - start }).ToArray();
            return new Piece
            {
                Kind = Kind,
                Look = Look,
                Start = letter.Key,
                Length = 1,
                Level = Level,
                CanBreakBefore = true,
                Typeface = Typeface,
                Glyphs = glyphs,
                Width = glyphs.Sum(glyph => glyph.Advance) * Look.Size,
            };
        });
    }
}
