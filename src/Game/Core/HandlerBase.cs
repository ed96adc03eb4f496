/// <summary>The part of a listener list that does not depend on its event.</summary>
public abstract class HandlerBase
{
    public abstract int Count { get; }

    /// <summary>Applies the pending removals, unless a fire is under way.</summary>
    public abstract void CleanUp();

    /// <summary>Drops the actions of destroyed components. True when there were none.</summary>
    public abstract bool FixWatchers();
}
