namespace Lobbyhop.Host;

/// <summary>Work that takes several frames. It ends when its component's node is hidden or destroyed.</summary>
public sealed class Routine
{
    readonly IEnumerator<Wait> steps;
    Wait resting;
    double due;
    long lastFrame = -1;

    internal Routine(Component owner, IEnumerator<Wait> steps) => (Owner, this.steps) = (owner, steps);

    public bool Running { get; private set; } = true;
    internal Component Owner { get; }

    /// <summary>Ending twice is harmless; so is ending oneself from inside.</summary>
    public void End() => Running = false;

    /// <summary>Goes on if its wait is over; a failure is logged and ends it.</summary>
    internal void Step(Clock clock, bool endOfFrame)
    {
        if (!Owner.Alive) End();
        if (!Running || endOfFrame != (resting.What == Wait.Kind.EndOfFrame)) return;
        if (!endOfFrame && lastFrame == clock.FrameCount) return;
        try
        {
            if (IsOver(clock)) Advance(clock);
        }
        catch (Exception e)
        {
            Log.Error(e, Owner);
            End();
        }
    }

    bool IsOver(Clock clock) => resting.What switch
    {
        Wait.Kind.Game => clock.GameSeconds >= due,
        Wait.Kind.Real => clock.RealSeconds >= due,
        Wait.Kind.Until => resting.Condition!(),
        _ => true,
    };

    void Advance(Clock clock)
    {
        if (!steps.MoveNext())
        {
            End();
            return;
        }
        resting = steps.Current;
        lastFrame = clock.FrameCount;
        due = resting.Time + (resting.What == Wait.Kind.Real ? clock.RealSeconds : clock.GameSeconds);
    }
}
