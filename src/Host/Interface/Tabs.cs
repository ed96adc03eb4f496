namespace Lobbyhop.Host.Interface;

/// <summary>One of several pages is shown; the button of that page is off and has its selected look.</summary>
public sealed class Tabs : Component
{
    public List<Tab> Items { get; set; } = [];
    public int Selected { get; private set; } = -1;

    /// <summary>Told when the player or code selects another tab.</summary>
    public event Action<int>? Changed;

    public void Select(int index) { Selected = index; Changed?.Invoke(index); }
}

/// <summary>All parts but the button may be missing.</summary>
public sealed class Tab
{
    public Button? Button { get; set; }
    public Node? SelectedLook { get; set; }
    public Node? OtherLook { get; set; }
    public Node? Page { get; set; }
}
