using System.Globalization;

/// <summary>Numbers in tables and replies, whatever the player's language.</summary>
public static class FloatUtils
{
    /// <summary>Leaves 0 when the text is no number.</summary>
    public static bool TryParseExact(string? s, out float number) =>
        float.TryParse(s, NumberStyles.Any, CultureInfo.InvariantCulture, out number);

    public static string GetExactFormat(float number) => number.ToString(CultureInfo.InvariantCulture);
}
