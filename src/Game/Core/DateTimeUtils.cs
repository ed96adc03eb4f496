using System.Globalization;

/// <summary>Dates as the game saves and sends them: always "2024/03/07 09:05:00", whatever the player's language.</summary>
public static class DateTimeUtils
{
    const string Full = "yyyy/MM/dd HH:mm:ss";
    const string Day = "yyyy/MM/dd";

    /// <summary>Leaves the value as it was when the text is no such date.</summary>
    public static bool TryParseExact(string? time, ref DateTime returnValue)
    {
        if (!DateTime.TryParseExact(time, Full, CultureInfo.InvariantCulture, DateTimeStyles.None, out var parsed)) return false;
        returnValue = parsed;
        return true;
    }

    /// <summary>Leaves the first moment of all time when the text is no such date.</summary>
    public static bool TryParseExact2(string? time, ref DateTime returnValue)
    {
        returnValue = DateTime.MinValue;
        return TryParseExact(time, ref returnValue);
    }

    /// <summary>Null if the text is no such date.</summary>
    public static DateTime? Parse(string? time)
    {
        DateTime parsed = default;
        return TryParseExact(time, ref parsed) ? parsed : null;
    }

    /// <summary>Whole seconds until a saved date: negative once it has passed, and -1 if the text is no date.</summary>
    public static int SecondsUntil(string? time, DateTime now) => Parse(time) is { } date ? (int)(date - now).TotalSeconds : -1;

    /// <summary>A time that is missing or unreadable counts as long past.</summary>
    public static DateTime ParseOrMin(string? time) => Parse(time) ?? DateTime.MinValue;

    /// <summary>Whether a saved time is on the device's present date.</summary>
    public static bool IsToday(string? time) => Parse(time)?.Date == Stage.Current.Clock.DeviceNow.Date;

    /// <summary>A date from the number that <see cref="DateTime.ToBinary"/> gives for it.</summary>
    public static DateTime FromBinary(long binary) => DateTime.FromBinary(binary);

    public static string GetStringFormatExact(DateTime time) => time.ToString(Full, CultureInfo.InvariantCulture);

    /// <summary>The end of a period as it is saved: rounded up, so that extending it again and again loses no seconds.</summary>
    public static string EndAfter(DateTime now, int seconds)
    {
        long whole = (now.Ticks + TimeSpan.TicksPerSecond - 1) / TimeSpan.TicksPerSecond + seconds;
        return GetStringFormatExact(new(whole * TimeSpan.TicksPerSecond));
    }

    public static string ToShortDateStringExact(DateTime time) => time.ToString(Day, CultureInfo.InvariantCulture);

    /// <summary>A server's time as the player's clock on the wall would show it.</summary>
    public static string ToLocalTime(DateTime dateTime) => GetStringFormatExact(dateTime.ToLocalTime());

    /// <summary>
    /// A saved time of the server's on the player's clock and in the player's language, like "Mar 7, 10:05 AM". Empty if the text is no
    /// such date.
    /// </summary>
    public static string ToLocalText(string time) =>
        Parse(time)?.ToLocalTime().ToString(I18nExtension.GetTextI18n("date_and_time"), CultureInfo.InvariantCulture) ?? "";

    /// <summary>The last second of the device's day.</summary>
    public static DateTime GetTomorrowTimeStamp() =>
        DateTime.SpecifyKind(Stage.Current.Clock.DeviceNow.Date.AddDays(1).AddSeconds(-1), DateTimeKind.Unspecified);

    /// <summary>How long ago a server's time was, like "5 minutes ago".</summary>
    public static string TimeAgo2(DateTime dateTime)
    {
        var span = TimeUtils.StableServerTime - dateTime;
        if (span <= TimeSpan.FromSeconds(60)) return $"{(span.Seconds < 0 ? 1 : span.Seconds)} seconds ago";
        if (span <= TimeSpan.FromMinutes(60)) return span.Minutes < 2 ? "a minute ago" : $"{span.Minutes} minutes ago";
        if (span <= TimeSpan.FromHours(24)) return span.Hours < 2 ? "an hour ago" : $"{span.Hours} hours ago";
        if (span <= TimeSpan.FromDays(30)) return span.Days < 2 ? "yesterday" : $"{span.Days} days ago";
        if (span <= TimeSpan.FromDays(365)) return span.Days <= 30 ? "a month ago" : $"{span.Days / 30} months ago";
        return span.Days <= 365 ? "a year ago" : $"{span.Days / 365} years ago";
    }
}
