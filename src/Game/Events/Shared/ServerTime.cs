/// <summary>Dates that the server and the tables write as text, measured against the server's clock.</summary>
public static class ServerTime
{
    public static bool IsDate(string text) => SecondsUntil(text) != null;

    /// <summary>Negative once the date has passed; null if the text is no date.</summary>
    public static double? SecondsUntil(string? text) => (DateTimeUtils.Parse(text) - TimeUtils.GetStableServerTime())?.TotalSeconds;
}
