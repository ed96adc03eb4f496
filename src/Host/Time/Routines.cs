/*
 * Keeps the started routines and offers each pass to them; the routine itself decides whether its
 * wait is over. Ended routines stay in the list until the next Step removes them.
 */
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
        // Added before its first step, so routines started inside that step come after it.
        all.Add(routine);
        routine.Step(Stage.Current.Clock, endOfFrame: false);
        return routine;
    }

    internal void EndAll(Component owner)
    {
        // Only marks them as ended, leaving the list intact for a pass that may be running.
        foreach (var routine in all)
            if (routine.Owner == owner) routine.End();
    }

    internal void Step(Stage stage)
    {
        StepAll(stage, endOfFrame: false);
        all.RemoveAll(static r => !r.Running);
    }

    internal void StepEndOfFrame(Stage stage) => StepAll(stage, endOfFrame: true);

    void StepAll(Stage stage, bool endOfFrame)
    {
        // The count is taken beforehand: a routine started during the pass has already had its
        // first step.
        for (int i = 0, end = all.Count; i < end; i++)
            if (stage.Runs(all[i].Owner.Node)) all[i].Step(stage.Clock, endOfFrame);
    }
}
