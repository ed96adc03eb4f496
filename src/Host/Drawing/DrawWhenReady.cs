namespace Lobbyhop.Host.Drawing;

/// <summary>
/// Keeps a new node and its descendants off the screen while other threads render their pictures and texts, usually for a frame or two,
/// so that the game does not stutter. Only drawing waits: rules, tweens and touches go on, and screenshots show everything.
/// </summary>
public sealed class DrawWhenReady : Component
{
    RenderJobs? jobs;

    /// <summary>Changes only between frames, so that all of the node appears at once.</summary>
    internal bool IsReady { get; private set; }

    /// <summary>Before each frame's drawing, until it is ready.</summary>
    internal void Prepare(DrawList list, Painter painter)
    {
        if (jobs != null)
        {
            IsReady = jobs.IsDone;
            return;
        }
        jobs = new();
        foreach (var what in Node.GetAllBelow<Drawable>(hiddenToo: false))
            if (what.IsActive) painter.Rehearse(what, list.CameraOf(what.Node), jobs);
        IsReady = jobs.IsEmpty;
        jobs.Start();
    }

    internal bool HoldsBack(Node node)
    {
        if (IsReady) return false;
        for (var up = node; up != null; up = up.Parent)
            if (up == Node) return true;
        return false;
    }
}
