/*
 * Turns tagged text into spans in one pass: Read finds the angle brackets, and Follow decides
 * whether what they enclose is a tag and which look holds after it. Start and Length count in the
 * raw text, tags included, so text spans skip the tags while a picture's span covers its own. The
 * stack they share holds the look that each closing tag restores.
 */
using System.Globalization;

namespace Lobbyhop.Host.Drawing;

/// <summary>A part of a text that looks the same throughout, or a picture in it.</summary>
readonly record struct Span(int Start, int Length, float Size, bool Bold, bool Italic = false, Color? Color = null, string? Picture = null);

/// <summary>Parses the tags b, i, color=#ff8800, size=30 and img=coin1. Anything else is text.</summary>
static class RichText
{
    public static List<Span> Read(string text, Span plain)
    {
        var spans = new List<Span>();
        var open = new Stack<(string Tag, Span Outside)>();
        var look = plain;
        int from = 0;
        for (int at = 0; (at = text.IndexOf('<', at)) >= 0;)
        {
            int end = text.IndexOf('>', at);
            if (end < 0) break;
            if (Follow(text[(at + 1)..end], look, open) is not { } next)
            {
                // The bracket stays in the text because from does not move. In "1 < <b>2" the
                // first try reads " <b" and fails, the next finds the tag.
                at++;
                continue;
            }
            if (at > from) spans.Add(look with { Start = from, Length = at - from });
            if (next.Picture != null) spans.Add(next with { Start = at, Length = end + 1 - at });
            look = next with { Picture = null };
            from = at = end + 1;
        }
        if (from < text.Length) spans.Add(look with { Start = from, Length = text.Length - from });
        return spans;
    }

    /// <summary>The span's look after a tag; null if the text is no tag.</summary>
    static Span? Follow(string tag, Span look, Stack<(string Tag, Span Outside)> open)
    {
        // Only the innermost open tag can be closed: in "<b><i>x</b>" the last tag stays visible
        // as text.
        if (tag.StartsWith('/')) return open.TryPeek(out var last) && last.Tag == tag[1..] ? open.Pop().Outside : null;
        int sign = tag.IndexOf('=');
        string name = sign < 0 ? tag : tag[..sign], value = sign < 0 ? "" : tag[(sign + 1)..].Trim('"');
        // Not pushed on the stack, as a picture has no closing tag.
        if (name == "img") return look with { Picture = value };
        Span? next = name switch
        {
            "b" => look with { Bold = true },
            "i" => look with { Italic = true },
            "color" when Host.Color.TryParse(value, out var color) => look with { Color = color },
            "size" when float.TryParse(value, CultureInfo.InvariantCulture, out float size) && size > 0 => look with { Size = size },
            _ => null,
        };
        if (next != null) open.Push((name, look));
        return next;
    }
}
