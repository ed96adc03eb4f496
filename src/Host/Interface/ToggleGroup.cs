namespace Lobbyhop.Host.Interface;

/// <summary>Of the switches below this node one is on, or none where that is allowed.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>A click on the one that is on switches it off.</summary>
    public bool NoneAllowed { get; set; }

    public Switch? Selected => Node.GetAllBelow<Switch>().FirstOrDefault(s => s.On);

    /// <summary>Raised when another switch is on, with null if none is.</summary>
    public event Action<Switch?>? Changed;

    public void Select(Switch? chosen)
    {
        if (Selected == chosen) return;
        foreach (var other in Node.GetAllBelow<Switch>())
            if (other != chosen) other.Change(false);
        chosen?.Change(true);
        Changed?.Invoke(chosen);
    }

    internal void Clicked(Switch clicked)
    {
        if (!clicked.On) Select(clicked);
        else if (NoneAllowed) Select(null);
    }
}
