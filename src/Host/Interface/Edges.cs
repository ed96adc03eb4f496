using System.Globalization;

namespace Lobbyhop.Host.Interface;

/// <summary>
/// Room at the four sides. Written "12" for all, "24,12" for left and right, top and bottom, or all four from the left clockwise.
/// </summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public static Edges Parse(string text)
    {
        var n = Array.ConvertAll(text.Split(','), s => float.Parse(s, CultureInfo.InvariantCulture));
        return n.Length switch
        {
            1 => new(n[0], n[0], n[0], n[0]),
            2 => new(n[0], n[1], n[0], n[1]),
            4 => new(n[0], n[1], n[2], n[3]),
            _ => throw new FormatException($"'{text}' gives no edges; write 12 or 24,12 or 8,4,8,16."),
        };
    }
}
