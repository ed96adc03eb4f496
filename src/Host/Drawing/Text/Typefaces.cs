using System.Collections.Concurrent;
using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>The embedded typeface, with the system's fonts as fallbacks.</summary>
static class Typefaces
{
    const int FirstEmoji = 0x1f000;

    /// <summary>The name of the "language" in which emoji have colours.</summary>
    static readonly string[] emoji = ["und-zsye"];
    static readonly ConcurrentDictionary<string, Typeface> own = new();
    static readonly ConcurrentDictionary<(int Rune, bool Bold), Typeface?> others = new();
    static readonly ConcurrentDictionary<string, Typeface> system = new();

    public static Typeface Get(bool bold, bool italic) => own.GetOrAdd((bold ? "ExtraBold" : "SemiBold") + (italic ? "Italic" : ""), static name =>
    {
        using var file = typeof(Typefaces).Assembly.GetManifestResourceStream($"OpenSans-{name}.ttf")!;
        return new Typeface(SKTypeface.FromStream(file));
    });

    /// <summary>A typeface that has the characters, or the given one if the system has none.</summary>
    public static Typeface For(ReadOnlySpan<char> characters, Typeface wanted, bool bold)
    {
        foreach (var rune in characters.EnumerateRunes())
        {
            if (IsHidden(rune.Value) || wanted.Has(rune.Value)) continue;
            return others.GetOrAdd((rune.Value, bold), static key => FromSystem(key.Rune, key.Bold)) ?? wanted;
        }
        return wanted;
    }

    /// <summary>Joiners and variation selectors only change their neighbours.</summary>
    static bool IsHidden(int rune) =>
        rune is 0x200d or 0x200c or 0x200b or (>= 0x200e and <= 0x200f) or (>= 0x2060 and <= 0x206f)
            or (>= 0xfe00 and <= 0xfe0f) or 0xfeff or (>= 0xe0000 and <= 0xe0fff);

    static Typeface? FromSystem(int rune, bool bold)
    {
        var weight = bold ? SKFontStyleWeight.ExtraBold : SKFontStyleWeight.SemiBold;
        var found = SKFontManager.Default.MatchCharacter("Open Sans", weight, SKFontStyleWidth.Normal, SKFontStyleSlant.Upright,
            rune >= FirstEmoji ? emoji : null, rune);
        // Old printer fonts have no tables, and cannot be shaped.
        if (found is not { TableCount: > 0 }) return null;
        return system.GetOrAdd($"{found.FamilyName} {found.FontWeight}", static (_, face) => new(face), found);
    }
}
