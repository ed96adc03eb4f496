namespace Lobbyhop.Host;

/// <summary>
/// The stage's times. The server-anchored clock and the one that resists changes of the device's time are the game's,
/// built on <see cref="DeviceNow"/> and <see cref="RealSeconds"/>. Nobody asks the operating system for the time.
/// </summary>
/// <param name="deviceTime">Without it the date starts at <see cref="FirstDay"/> and moves with the frames.</param>
public sealed class Clock(Func<DateTime>? deviceTime)
{
    /// <summary>
    /// The first nine o'clock after a week has begun on the server, which counts in UTC. So any number of days later the same
    /// events run in every time zone.
    /// </summary>
    public static readonly DateTime FirstDay = FirstMorningAfter(new DateTime(2026, 3, 2, 6, 0, 0, DateTimeKind.Utc).ToLocalTime());

    /// <summary>The cap on a frame's game time, so that dragging the window does not use up the guests' patience.</summary>
    public const float LongestFrame = .1f;

    /// <summary>The device's local date and time.</summary>
    public DateTime DeviceNow => deviceTime?.Invoke() ?? FirstDay.ToUniversalTime().AddSeconds(RealSeconds).ToLocalTime();

    /// <summary>Since the start, whatever the game or the device's date do.</summary>
    public double RealSeconds { get; private set; }

    /// <summary>Real seconds of this frame. The first step of a long one has them all.</summary>
    public double RealDelta { get; private set; }

    /// <summary>Seconds of this frame for tweens and delayed calls: capped, but not scaled.</summary>
    public float Capped { get; private set; }

    /// <summary>Game seconds of this frame: capped and scaled.</summary>
    public float Delta { get; private set; }
    public double GameSeconds { get; private set; }
    public float TimeScale { get; set; } = 1;
    public long FrameCount { get; private set; }

    static DateTime FirstMorningAfter(DateTime time)
    {
        var morning = time.Date.AddHours(9);
        return morning < time ? morning.AddDays(1) : morning;
    }

    internal void Advance(double realSeconds, double gameSeconds, bool interrupted)
    {
        RealSeconds += realSeconds;
        RealDelta = realSeconds;
        Capped = (float)gameSeconds;
        Delta = Capped * TimeScale;
        if (!interrupted) GameSeconds += Delta;
        FrameCount++;
    }

    /// <summary>Advances real time while the window is minimised, without a frame.</summary>
    internal void PassUnseen(double realSeconds) => RealSeconds += realSeconds;
}
