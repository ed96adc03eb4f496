namespace Lobbyhop.Host;

/// <summary>Runs all routines in the order they were started.</summary>
public sealed class Routines
{
    readonly List<Routine> all = [];

    /// <summary>Runs the routine to its first wait, inside the call.</summary>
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
        routine.Step(Stage.Current.Clock, endOfFrame: false);
        return routine;
    }

    internal void EndAll(Component owner)
    {
        foreach (var routine in all)
            if (routine.Owner == owner) routine.End();
    }

    internal void Step(Clock clock)
    {
        for (int i = 0, end = all.Count; i < end; i++) all[i].Step(clock, endOfFrame: false);
        all.RemoveAll(static r => !r.Running);
    }

    internal void StepEndOfFrame(Clock clock)
    {
        for (int i = 0, end = all.Count; i < end; i++) all[i].Step(clock, endOfFrame: true);
    }
}
