/// <summary>
/// The clocks that the player cannot turn: the server's time, anchored at login and carried on by real time, for offers,
/// live events, chat and mail; and one for timed boosters that never runs backwards.
/// </summary>
public static class TimeUtils
{
    const string LastReading = "clock";

    static readonly PerStage<(DateTime Server, double At)?> anchor = new(static () => null);
    static readonly PerStage<(DateTime Time, double At)> steady = new(StartSteadyClock);
    static readonly PerStage<double> savedAt = new(static () => double.NegativeInfinity);

    static Clock Clock => Stage.Current.Clock;

    /// <summary>A login has brought the server's time. Until then the device's clock stands in.</summary>
    public static bool useServerTime => anchor.Value != null;

    /// <summary>The server's calendar, in UTC.</summary>
    public static DateTime GetStableServerTime() =>
        anchor.Value is { } known ? Later(known.Server, known.At) : Clock.DeviceNow.ToUniversalTime();

    /// <summary>The same moment in the player's time zone.</summary>
    public static DateTime GetStableLocalTime() => GetStableServerTime().ToLocalTime();

    public static DateTime StableServerTime => GetStableServerTime();
    public static DateTime StableLocalTime => GetStableLocalTime();

    /// <summary>The device's time stands in for an absurd date, with which adding or subtracting days would throw.</summary>
    /// <param name="serverTime">As the server sent it: UTC, marked or not.</param>
    public static void SyncServerTime(DateTime serverTime)
    {
        if (serverTime.Year is < 1970 or >= 3000) serverTime = Clock.DeviceNow.ToUniversalTime();
        anchor.Value = (DateTime.SpecifyKind(serverTime, DateTimeKind.Utc), Clock.RealSeconds);
    }

    /// <summary>For the ends of timed boosters: turning the device's clock neither lengthens nor shortens them.</summary>
    public static DateTime GetTimeAntiCheat()
    {
        var (time, at) = steady.Value;
        var now = Later(time, at);
        if (Clock.RealSeconds < savedAt.Value + 60) return now;
        savedAt.Value = Clock.RealSeconds;
        Stage.Current.Preferences.Device.SetString(LastReading, DateTimeUtils.GetStringFormatExact(now));
        return now;
    }

    static (DateTime, double) StartSteadyClock()
    {
        var now = Clock.DeviceNow;
        DateTime last = default;
        DateTimeUtils.TryParseExact(Stage.Current.Preferences.Device.GetString(LastReading, ""), ref last);
        return (last > now ? DateTime.SpecifyKind(last, DateTimeKind.Local) : now, Clock.RealSeconds);
    }

    static DateTime Later(DateTime time, double at) =>
        time.AddMilliseconds(Math.Round((Clock.RealSeconds - at) * 1000));
}
