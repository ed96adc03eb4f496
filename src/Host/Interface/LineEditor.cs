using System.Globalization;
using System.Text;
using Lobbyhop.Host.Input;

namespace Lobbyhop.Host.Interface;

/// <summary>A line of text with a caret and a selection, and what the keys do to them.</summary>
public sealed class LineEditor
{
    int mark;

    public string Text { get; private set; } = "";

    /// <summary>A UTF-16 index, never inside a character.</summary>
    public int Caret { get; private set; }
    public int Start => Math.Min(Caret, mark);
    public int End => Math.Max(Caret, mark);
    public string Selected => Text[Start..End];

    /// <summary>The maximum length in UTF-16 units; 0 means no limit.</summary>
    public int Limit { get; set; }

    /// <summary>Only 0 to 9 can be typed.</summary>
    public bool Digits { get; set; }

    /// <summary>Replaces the text. The caret keeps its distance from the end, so that a filter may shorten what is being typed.</summary>
    public void Replace(string text)
    {
        int fromEnd = Text.Length - Caret;
        Text = text;
        MoveTo(Math.Max(0, text.Length - fromEnd));
    }

    /// <summary>Puts the text in the place of the selection, as much of it as is allowed.</summary>
    public void Type(string text)
    {
        var allowed = new StringBuilder();
        int room = Limit == 0 ? int.MaxValue : Limit - (Text.Length - Selected.Length);
        foreach (var rune in text.EnumerateRunes())
        {
            if (Rune.IsControl(rune) || IsSeparator(rune) || Digits && rune.Value is < '0' or > '9') continue;
            if ((room -= rune.Utf16SequenceLength) < 0) break;
            allowed.Append(rune.ToString());
        }
        Cut(Start, End, allowed.ToString());
    }

    /// <summary>The two line breaks that Unicode does not count as control characters.</summary>
    static bool IsSeparator(Rune rune) =>
        Rune.GetUnicodeCategory(rune) is UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator;

    public void MoveTo(int index, bool select = false)
    {
        Caret = Math.Clamp(index, 0, Text.Length);
        if (Caret < Text.Length && char.IsLowSurrogate(Text[Caret])) Caret--;
        if (!select) mark = Caret;
    }

    public void SelectAll() => (mark, Caret) = (0, Text.Length);

    public void SelectWordAt(int index)
    {
        MoveTo(Word(Math.Min(index + 1, Text.Length), -1));
        int end = Caret;
        while (end < Text.Length && char.IsLetterOrDigit(Text[end])) end++;
        MoveTo(end, select: true);
    }

    /// <summary>Handles a navigation or delete key. False for any other key.</summary>
    public bool Press(Key key, KeyModifiers modifiers)
    {
        bool select = modifiers.HasFlag(KeyModifiers.Shift), words = modifiers.HasFlag(KeyModifiers.Control);
        switch (key)
        {
            case Key.Left: MoveTo(Start < End && !select ? Start : Step(-1, words), select); break;
            case Key.Right: MoveTo(Start < End && !select ? End : Step(1, words), select); break;
            case Key.Home or Key.Up: MoveTo(0, select); break;
            case Key.End or Key.Down: MoveTo(Text.Length, select); break;
            case Key.Backspace: Erase(Step(-1, words)); break;
            case Key.Delete: Erase(Step(1, words)); break;
            default: return false;
        }
        return true;
    }

    void Erase(int to)
    {
        if (Start < End) Cut(Start, End, "");
        else Cut(Math.Min(Caret, to), Math.Max(Caret, to), "");
    }

    void Cut(int from, int to, string instead)
    {
        Text = Text[..from] + instead + Text[to..];
        MoveTo(from + instead.Length);
    }

    int Step(int way, bool words) => words ? Word(Caret, way) : Character(Caret, way);

    /// <summary>The edge of the character beside that place; letters with their accents are one.</summary>
    int Character(int from, int way)
    {
        if (way > 0) return from + StringInfo.GetNextTextElementLength(Text, from);
        int start = 0;
        for (int next = 0; next < from; next += StringInfo.GetNextTextElementLength(Text, next)) start = next;
        return start;
    }

    /// <summary>The beginning of the next word, or of this one or the one before.</summary>
    int Word(int from, int way)
    {
        if (way > 0)
        {
            while (from < Text.Length && char.IsLetterOrDigit(Text[from])) from++;
            while (from < Text.Length && !char.IsLetterOrDigit(Text[from])) from++;
            return from;
        }
        while (from > 0 && !char.IsLetterOrDigit(Text[from - 1])) from--;
        while (from > 0 && char.IsLetterOrDigit(Text[from - 1])) from--;
        return from;
    }
}
