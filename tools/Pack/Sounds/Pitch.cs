using System.Globalization;

namespace Lobbyhop.Pack.Sounds;

/// <summary>Names of tones: "c4" is 60, "bb3" and "a#3" are 58.</summary>
public static class Pitch
{
    const string Steps = "c d ef g a b";

    public static bool TryRead(string text, out double pitch)
    {
        pitch = 0;
        int letters = ReadClass(text, out int tone);
        if (letters == 0 || !int.TryParse(text.AsSpan(letters), CultureInfo.InvariantCulture, out int octave)) return false;
        pitch = tone + 12 * (octave + 1);
        return true;
    }

    /// <summary>Reads the tone without its octave; gives the number of letters it took, 0 when there is none.</summary>
    public static int ReadClass(string text, out int tone)
    {
        tone = text.Length == 0 || text[0] == ' ' ? -1 : Steps.IndexOf(char.ToLowerInvariant(text[0]));
        if (tone < 0) return 0;
        if (text.Length < 2 || text[1] is not ('#' or 'b')) return 1;
        tone += text[1] == '#' ? 1 : -1;
        return 2;
    }
}
