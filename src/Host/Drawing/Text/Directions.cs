using System.Globalization;
using System.Text;

namespace Lobbyhop.Host.Drawing;

/// <summary>Which way each character of a text runs, for texts that mix scripts.</summary>
static class Directions
{
    enum Kind : byte { Neutral, Left, Right, Digit }

    /// <summary>A level for each character, odd ones from right to left; null when all run from left to right.</summary>
    public static byte[]? Of(string text)
    {
        if (!text.AsSpan().ContainsAnyInRange('\u0590', '\uffff') || !text.EnumerateRunes().Any(rune => KindOf(rune) == Kind.Right))
            return null;
        var levels = new byte[text.Length];
        for (int start = 0; start <= text.Length;)
        {
            int end = text.IndexOf('\n', start);
            if (end < 0) end = text.Length;
            Paragraph(text.AsSpan(start, end - start), levels.AsSpan(start, end - start));
            start = end + 1;
        }
        return levels;
    }

    static void Paragraph(ReadOnlySpan<char> text, Span<byte> levels)
    {
        var kinds = new Kind[text.Length];
        int at = 0;
        foreach (var rune in text.EnumerateRunes())
        {
            var kind = KindOf(rune);
            for (int i = 0; i < rune.Utf16SequenceLength; i++) kinds[at++] = kind;
        }
        // "3:45" is one number.
        for (int i = 1; i < kinds.Length - 1; i++)
            if (kinds[i] == Kind.Neutral && kinds[i - 1] == Kind.Digit && kinds[i + 1] == Kind.Digit
                && text[i] is '.' or ',' or ':' or '/') kinds[i] = Kind.Digit;

        // The first letter decides which way the whole paragraph runs.
        int first = kinds.AsSpan().IndexOfAny(Kind.Left, Kind.Right);
        bool right = first >= 0 && kinds[first] == Kind.Right;
        byte left = right ? (byte)2 : (byte)0;
        bool before = right;
        for (int i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] is Kind.Left or Kind.Right) before = kinds[i] == Kind.Right;
            levels[i] = kinds[i] switch
            {
                Kind.Right => 1,
                Kind.Left => left,
                Kind.Digit => before ? (byte)2 : left,
                _ => Between(kinds, i, before, right) ? (byte)1 : left,
            };
        }
    }

    /// <summary>Spaces and punctuation take their neighbours' direction if both agree, otherwise the paragraph's.</summary>
    static bool Between(Kind[] kinds, int at, bool before, bool paragraph)
    {
        while (at < kinds.Length && kinds[at] == Kind.Neutral) at++;
        if (at == kinds.Length) return paragraph;
        bool after = kinds[at] == Kind.Right || kinds[at] == Kind.Digit && before;
        return before == after ? before : paragraph;
    }

    static Kind KindOf(Rune rune)
    {
        if (Rune.IsDigit(rune)) return Kind.Digit;
        if (rune.Value is (>= 0x590 and < 0x900) or (>= 0xfb1d and < 0xfe00) or (>= 0xfe70 and < 0xff00) or (>= 0x10800 and < 0x11000)
            or (>= 0x1e800 and < 0x1f000) or 0x200f) return Kind.Right;
        return Rune.IsLetter(rune) || Rune.GetUnicodeCategory(rune) == UnicodeCategory.OtherSymbol ? Kind.Left : Kind.Neutral;
    }

    /// <summary>Sorts the pieces of a line into visual order.</summary>
    public static void Reorder(List<Piece> line)
    {
        for (int level = line.Max(piece => piece.Level); level > 0; level--)
            for (int i = 0; i < line.Count; i++)
            {
                int start = i;
                while (i < line.Count && line[i].Level >= level) i++;
                line.Reverse(start, i - start);
            }
    }
}
