/*
 * Holds a colour as four floats and derives new ones by parsing, mixing and multiplying, without
 * clamping any channel.
 */
using System.Globalization;

namespace Lobbyhop.Host;

/// <summary>Red, green, blue and opacity, 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);

    public Color WithAlpha(float a) => this with { A = a };

    /// <summary>"ff8800", "#ff8800" or with two more digits for the opacity.</summary>
    public static Color Parse(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"'{text}' is no colour; write it like #ff8800.");

    public static bool TryParse(string text, out Color color)
    {
        var digits = text.AsSpan().TrimStart('#');
        color = default;
        // On failure the colour stays default: transparent black, since default skips the
        // constructor's A = 1.
        if (digits.Length is not (6 or 8) || !uint.TryParse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint value))
            return false;
        // Six digits gain an opaque ff, so ff8800 becomes ff8800ff and one unpacking serves both
        // lengths.
        if (digits.Length == 6) value = value << 8 | 0xff;
        color = new((value >> 24) / 255f, (value >> 16 & 255) / 255f, (value >> 8 & 255) / 255f, (value & 255) / 255f);
        return true;
    }

    /// <summary>
    /// Gives a at 0 and b at 1; a t outside that range extrapolates.
    /// </summary>
    public static Color Mix(Color a, Color b, float t) =>
        new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

    /// <summary>
    /// White changes nothing; opacities multiply too, so .5 times .5 gives .25.
    /// </summary>
    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
}
