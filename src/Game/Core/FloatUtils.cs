using System.Globalization;

/// <summary>Numbers in tables and replies, whatever the player's language.</summary>
public static class FloatUtils
{
    public static bool TryParseExact(string? s, out float number) =>
        float.TryParse(s, NumberStyles.Any, CultureInfo.InvariantCulture, out number);
}
