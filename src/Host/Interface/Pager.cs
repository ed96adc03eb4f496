namespace Lobbyhop.Host.Interface;

/// <summary>Beside a scroll view or list: lets go, it comes to rest with one child or row in the middle.</summary>
public sealed class Pager : Component
{
    /// <summary>The page nearest to the middle; -1 without pages.</summary>
    public int Nearest { get; private set; } = -1;

    /// <summary>Told whenever <see cref="Nearest"/> changes.</summary>
    public event Action<int>? NearestChanged;

    /// <summary>Told when a page has come to rest.</summary>
    public event Action<int>? Finished;

    /// <summary>Moves to a page, gliding or at once.</summary>
    public void GoTo(int page, bool atOnce = false) { Nearest = page; NearestChanged?.Invoke(page); Finished?.Invoke(page); }

    /// <summary>Forgets where it was going.</summary>
    public void Clear() { }
}
