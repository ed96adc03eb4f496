/*
 * Walks the spans in text order and cuts them into pieces that share one kind, typeface and
 * direction. AddText collects letters until one of these changes or a line may break, then Add
 * shapes the collected range into glyphs. Pieces stay in the order of the text, and canBreak
 * carries over from one piece or span to the next.
 */
using System.Globalization;
using System.Text;

namespace Lobbyhop.Host.Drawing;

/// <summary>Cuts a text into pieces and chooses their glyphs.</summary>
sealed class Shaper(string text, Pictures pictures)
{
    /// <summary>These never begin a line.</summary>
    const string ClosingMarks = "、。，．・：；？！）」』】〕〉》ーぁぃぅぇぉっゃゅょァィゥェォッャュョ";

    readonly List<Piece> pieces = [];
    readonly byte[]? levels = Directions.Of(text);
    /// <summary>
    /// Whether a line may break before the next piece. In "ab cd" it is false for the space and
    /// true for "cd".
    /// </summary>
    bool canBreak;

    public static List<Piece> Shape(string text, List<Span> spans, Pictures pictures)
    {
        var shaper = new Shaper(text, pictures);
        foreach (var span in spans)
            if (span.Picture == null) shaper.AddText(span);
            else shaper.AddPicture(span);
        return shaper.pieces;
    }

    void AddPicture(Span span)
    {
        // A picture that is not found adds no piece, so its tag leaves no gap.
        if (pictures.Find(span.Picture!) is not { } picture) return;
        // The picture is 1.25 times the text size high and keeps its proportions: at size 20, a 30
        // x 20 file becomes 37.5 wide.
        float width = span.Size * 1.25f * picture.FileSize.X / picture.FileSize.Y;
        pieces.Add(new()
        {
            Kind = PieceKind.Picture,
            Look = span,
            Start = span.Start,
            Length = span.Length,
            Picture = picture,
            Width = width,
            CanBreakBefore = true,
            Level = LevelAt(span.Start),
        });
        canBreak = true;
    }

    void AddText(Span span)
    {
        var wanted = Typefaces.Get(span.Bold, span.Italic);
        var kind = PieceKind.Word;
        Typeface? typeface = null;
        int start = span.Start, end = span.Start + span.Length;
        for (int at = start, next; at < end; at = next)
        {
            // Steps by text element, so that a letter and its combining marks are never cut apart.
            next = at + StringInfo.GetNextTextElementLength(text.AsSpan(at, end - at));
            var letter = text.AsSpan(at, next - at);
            if (IsNothing(letter))
            {
                // Ends the piece before the character and restarts behind it, which leaves it out
                // of the glyphs but keeps the indices of the text.
                Add(span, kind, typeface, start, at);
                start = next;
                continue;
            }
            // "\r\n" is one text element, so testing its last character makes it a single line
            // break.
            var letterKind = letter[^1] == '\n' ? PieceKind.NewLine
                : letter[0] is ' ' or '\t' or '\u3000' ? PieceKind.Space : PieceKind.Word;
            var letterTypeface = letterKind == PieceKind.Word ? Typefaces.For(letter, wanted, span.Bold) : wanted;
            bool breakHere = at > 0 && CanBreakBetween(text[at - 1], letter[0]);
            // A line break is compared separately because two in a row must stay two pieces, while
            // several spaces join into one.
            if (letterKind != kind || letterKind == PieceKind.NewLine || letterTypeface != typeface || breakHere
                || LevelAt(at) != LevelAt(start))
            {
                Add(span, kind, typeface, start, at);
                (start, kind, typeface) = (at, letterKind, letterTypeface);
                // Comes after Add, which overwrites canBreak for the piece just finished. In
                // "re-enter" this allows the break before "enter".
                canBreak |= breakHere;
            }
        }
        Add(span, kind, typeface, start, end);
    }

    void Add(Span look, PieceKind kind, Typeface? typeface, int start, int end)
    {
        // The range is empty at a span's first letter; canBreak must then keep what the previous
        // span left.
        if (start >= end) return;
        byte level = LevelAt(start);
        // Glyph positions are for size 1, hence the multiplication by the look's size for the
        // width.
        var glyphs = kind == PieceKind.NewLine ? [] : typeface!.Shape(text, start, end - start, (level & 1) == 1);
        pieces.Add(new()
        {
            Kind = kind,
            Look = look,
            Start = start,
            Length = end - start,
            Level = level,
            Typeface = typeface,
            Glyphs = glyphs,
            Width = glyphs.Length == 0 ? 0 : (glyphs[^1].X + glyphs[^1].Advance) * look.Size,
            CanBreakBefore = canBreak,
            EndsPhrase = text[end - 1] is '.' or ',' or '!' or '?' or ':' or ';',
        });
        canBreak = kind != PieceKind.Word;
    }

    byte LevelAt(int at) => levels?[at] ?? 0;

    /// <summary>Control characters and unpaired surrogates, which a typewriter effect leaves when it cuts a text.</summary>
    static bool IsNothing(ReadOnlySpan<char> letter) =>
        Rune.DecodeFromUtf16(letter, out var rune, out _) != System.Buffers.OperationStatus.Done
            || Rune.IsControl(rune) && letter[^1] is not ('\n' or '\t');

    /// <summary>
    /// A break is allowed between "日" and "本" but not between "日" and "、".
    /// </summary>
    static bool CanBreakBetween(char before, char after) =>
        before is '-' or '\u2013' or '\u200b' || (IsIdeograph(before) || IsIdeograph(after)) && !ClosingMarks.Contains(after);

    /// <summary>
    /// The ranges also cover kana, Hangul and full-width forms, so lines can break between those
    /// too.
    /// </summary>
    static bool IsIdeograph(char c) =>
        c is (>= '\u2e80' and <= '\u9fff') or (>= '\uac00' and <= '\ud7af') or (>= '\uf900' and <= '\ufaff')
            or (>= '\uff00' and <= '\uffef');
}
