/// <summary>Countdowns as texts: "05m 09s", "02h 10m", "01d 05h". What is over shows 0.</summary>
public static partial class GameUtils
{
    static readonly (char Letter, int Seconds)[] units = [('d', 86400), ('h', 3600), ('m', 60), ('s', 1)];

    /// <summary>
    /// Fills in %d, %h, %m, %s and %ms; doubled letters give two digits. The largest unit that is there takes all the time, so
    /// "%mm:%ss" of 75 minutes is 75:00.
    /// </summary>
    public static string GetTimeString(string format, int seconds)
    {
        int left = Math.Max(0, seconds);
        // The milliseconds come first, because "%m" would also match their token.
        format = format.Replace("%ms", format.Contains("%s") ? "0" : $"{left * 1000L}");
        foreach (var (letter, size) in units)
        {
            if (!format.Contains($"%{letter}")) continue;
            int value = left / size;
            left -= value * size;
            format = format.Replace($"%{letter}{letter}", value.ToString("00")).Replace($"%{letter}", value.ToString());
        }
        return format;
    }

    public static string GetTimeStringFormat(int seconds) => seconds switch
    {
        >= 86400 => GetTimeString("%ddd %hhh", seconds),
        >= 3600 => GetTimeString("%hhh %mmm", seconds),
        >= 60 => GetTimeString("%mmm %sss", seconds),
        _ => GetTimeString("%sss", seconds),
    };

    /// <summary>With the seconds also from one hour up.</summary>
    public static string GetTimeStringFormat2(int seconds) =>
        seconds is >= 3600 and < 86400 ? GetTimeString("%hhh %mmm %sss", seconds) : GetTimeStringFormat(seconds);

    /// <summary>With colons; empty under one second.</summary>
    public static string GetTimeStringByTimeSpan(TimeSpan timeSpan)
    {
        int seconds = (int)timeSpan.TotalSeconds;
        if (timeSpan.TotalHours > 24) return GetTimeString("%ddd:%hhh", seconds);
        if (timeSpan.TotalHours >= 1) return GetTimeString("%hhh:%mmm", seconds);
        if (timeSpan.TotalMinutes >= 1) return GetTimeString("%mmm:%sss", seconds);
        return seconds >= 1 ? GetTimeString("%sss", seconds) : "";
    }

    /// <summary>Only the parts that are there: "1h30m", "1m1s".</summary>
    public static string GetTimeString(int numberSeconds)
    {
        string Part(int value, string unit) => value == 0 ? "" : value + unit;
        return Part(numberSeconds / 3600, "h") + Part(numberSeconds % 3600 / 60, "m") + Part(numberSeconds % 60, "s");
    }
}
