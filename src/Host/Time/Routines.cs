namespace Lobbyhop.Host;

/// <summary>Work that takes several frames. It ends when its component's node is hidden or destroyed.</summary>
public sealed class Routine
{
    internal readonly Component Owner;
    internal readonly IEnumerator<Wait> Steps;
    internal Wait Resting;
    internal double Due;
    internal long LastFrame;

    internal Routine(Component owner, IEnumerator<Wait> steps) => (Owner, Steps) = (owner, steps);

    public bool Running { get; internal set; } = true;

    /// <summary>Ending twice is harmless; so is ending oneself from inside.</summary>
    public void End() => Running = false;
}

/// <summary>Runs all routines in the order they were started.</summary>
public sealed class Routines
{
    readonly List<Routine> all = [];

    internal Routine Start(Component owner, IEnumerator<Wait> steps)
    {
        var routine = new Routine(owner, steps);
        if (!owner.Alive || !owner.Node.ActiveInTree)
        {
            Log.Error($"{owner} is hidden and cannot start a routine.");
            routine.End();
            return routine;
        }
        all.Add(routine);
        Advance(routine);
        return routine;
    }

    internal void EndAll(Component owner)
    {
        foreach (var routine in all)
            if (routine.Owner == owner) routine.End();
    }

    internal void Step(Clock clock)
    {
        for (int i = 0, end = all.Count; i < end; i++)
            if (all[i].Running && all[i].LastFrame < clock.FrameCount && IsDue(all[i], clock)) Advance(all[i]);
        all.RemoveAll(static r => !r.Running);
    }

    internal void StepEndOfFrame()
    {
        for (int i = 0, end = all.Count; i < end; i++)
            if (all[i].Running && all[i].Resting.What == Wait.Kind.EndOfFrame) Advance(all[i]);
    }

    static bool IsDue(Routine r, Clock clock) => r.Resting.What switch
    {
        Wait.Kind.Frame => true,
        Wait.Kind.Game => clock.GameSeconds >= r.Due,
        Wait.Kind.Real => clock.RealSeconds >= r.Due,
        Wait.Kind.Until => r.Resting.Condition!(),
        Wait.Kind.Routine => !r.Resting.Other!.Running,
        _ => false,
    };

    static void Advance(Routine routine)
    {
        try
        {
            if (!routine.Steps.MoveNext())
            {
                routine.End();
                return;
            }
        }
        catch (Exception e)
        {
            Log.Error(e, routine.Owner);
            routine.End();
            return;
        }
        routine.Resting = routine.Steps.Current;
        var clock = Stage.Current.Clock;
        routine.LastFrame = clock.FrameCount;
        routine.Due = routine.Resting.Time + (routine.Resting.What == Wait.Kind.Real ? clock.RealSeconds : clock.GameSeconds);
    }
}
