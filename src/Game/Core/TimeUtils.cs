/// <summary>
/// The clocks that the player cannot turn: the server's time, anchored at login and carried on by real time, for offers,
/// live events, chat and mail; and one for timed boosters that never runs backwards.
/// </summary>
public static class TimeUtils
{
    const string LastReading = "clock", DateOfReading = "clock_date";

    /// <summary>Seconds. Only a sleep or a change of the date takes the device's clock further from the real seconds.</summary>
    const double LongestDrift = 10;

    /// <param name="Device">The device's date at that moment, in UTC.</param>
    sealed record Anchor(DateTime Server, double At, DateTime Device);

    static readonly PerStage<Anchor?> anchor = new(static () => null);
    static readonly PerStage<(DateTime Time, double At)> steady = new(StartSteadyClock);
    static readonly PerStage<DateTime> savedOn = new(static () => DateTime.MinValue);

    static Clock Clock => Stage.Current.Clock;

    static DateTime DeviceUtc => Clock.DeviceNow.ToUniversalTime();

    /// <summary>Seconds by which the device's clock has gone ahead of the real seconds since the login.</summary>
    static double Drift =>
        anchor.Value is { } login ? (DeviceUtc - login.Device).TotalSeconds - (Clock.RealSeconds - login.At) : 0;

    /// <summary>
    /// Since the login the machine has slept, while real seconds stood still, or somebody has set the device's clock. Which of the
    /// two only the server knows, so its time is unknown until the next login.
    /// </summary>
    public static bool HasClockJumped => Math.Abs(Drift) > LongestDrift;

    /// <summary>The server's time is known. Before the first login the device's clock stands in.</summary>
    public static bool useServerTime => anchor.Value != null && !HasClockJumped;

    /// <summary>The server's calendar, in UTC.</summary>
    public static DateTime GetStableServerTime() => anchor.Value is { } login ? Later(login.Server, login.At) : DeviceUtc;

    /// <summary>Later than <see cref="GetStableServerTime"/> by what the machine may have slept since the login.</summary>
    public static DateTime LatestServerTime => GetStableServerTime().AddSeconds(Math.Max(0, Drift));

    /// <summary>The same moment in the player's time zone.</summary>
    public static DateTime GetStableLocalTime() => GetStableServerTime().ToLocalTime();

    public static DateTime StableServerTime => GetStableServerTime();
    public static DateTime StableLocalTime => GetStableLocalTime();

    /// <summary>The device's time stands in for an absurd date, with which adding or subtracting days would throw.</summary>
    /// <param name="serverTime">As the server sent it: UTC, marked or not.</param>
    public static void SyncServerTime(DateTime serverTime)
    {
        if (serverTime.Year is < 1970 or >= 3000) serverTime = DeviceUtc;
        anchor.Value = new(DateTime.SpecifyKind(serverTime, DateTimeKind.Utc), Clock.RealSeconds, DeviceUtc);
    }

    /// <summary>For the ends of timed boosters: turning the device's clock neither lengthens nor shortens them.</summary>
    public static DateTime GetTimeAntiCheat()
    {
        var (time, at) = steady.Value;
        var now = Later(time, at);
        var date = DeviceUtc;
        if ((date - savedOn.Value).Duration() < TimeSpan.FromMinutes(1)) return now;
        savedOn.Value = date;
        Stage.Current.Preferences.Device.SetString(LastReading, DateTimeUtils.GetStringFormatExact(now));
        Stage.Current.Preferences.Device.SetString(DateOfReading, DateTimeUtils.GetStringFormatExact(date));
        return now;
    }

    /// <summary>
    /// Goes on from the last reading by the time since then. The device's date itself may be far ahead of that reading, because
    /// this clock stands still while the machine sleeps.
    /// </summary>
    static (DateTime, double) StartSteadyClock()
    {
        var saved = Stage.Current.Preferences.Device;
        var now = Clock.DeviceNow;
        if (DateTimeUtils.Parse(saved.GetString(LastReading, "")) is not { } last) return (now, Clock.RealSeconds);
        // Older saves have no date beside the reading.
        var passed = DateTimeUtils.Parse(saved.GetString(DateOfReading, "")) is { } date ? DeviceUtc - date : now - last;
        if (passed < TimeSpan.Zero) passed = TimeSpan.Zero;
        return (DateTime.SpecifyKind(last + passed, DateTimeKind.Local), Clock.RealSeconds);
    }

    static DateTime Later(DateTime time, double at) =>
        time.AddMilliseconds(Math.Round((Clock.RealSeconds - at) * 1000));
}
