namespace Lobbyhop.Host.Interface;

/// <summary>Of the switches below this node exactly one is on, or none where that is allowed.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>A click on the one that is on switches it off.</summary>
    public bool NoneAllowed { get; set; }
    public Switch? Selected { get; private set; }
    public event Action<Switch?>? Changed;

    internal void Choose(Switch? chosen) { Selected = chosen; Changed?.Invoke(chosen); }
}
