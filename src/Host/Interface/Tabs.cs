namespace Lobbyhop.Host.Interface;

/// <summary>One of several pages is shown. The button of that page is switched off and has its selected look.</summary>
public sealed class Tabs : Component
{
    public List<Tab> Items { get; set; } = [];
    public int Selected { get; private set; } = -1;

    /// <summary>Raised when another tab is selected, by the player or by code.</summary>
    public event Action<int>? Changed;

    public void Select(int index)
    {
        if (index == Selected) return;
        Selected = index;
        for (int i = 0; i < Items.Count; i++) Items[i].Show(i == index);
        Changed?.Invoke(index);
    }

    protected internal override void OnCreate()
    {
        for (int i = 0; i < Items.Count; i++)
        {
            int index = i;
            Items[i].Button?.AddListener(() => Select(index));
        }
        if (Selected < 0 && Items.Count > 0) Select(0);
    }
}
