namespace Lobbyhop.Bot;

/// <summary>The date of a headless game and its server. It moves only when it is told to.</summary>
public sealed class SteppedTime(DateTime localStart) : TimeProvider
{
    long utcTicks = DateTime.SpecifyKind(localStart, DateTimeKind.Local).ToUniversalTime().Ticks;

    public DateTime LocalNow => GetUtcNow().UtcDateTime.ToLocalTime();

    // The server reads it on its own threads.
    public override DateTimeOffset GetUtcNow() => new(Interlocked.Read(ref utcTicks), TimeSpan.Zero);

    public void Advance(TimeSpan time) => Interlocked.Add(ref utcTicks, time.Ticks);
}
