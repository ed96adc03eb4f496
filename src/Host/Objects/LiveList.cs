namespace Lobbyhop.Host;

/// <summary>Components that are called each frame, in the order they were added. The list may change while it runs.</summary>
sealed class LiveList
{
    readonly List<Component?> items = [];
    bool holes;

    public void Add(Component component)
    {
        component.LiveSlot = items.Count;
        items.Add(component);
    }

    public void Remove(Component component)
    {
        if (component.LiveSlot < 0) return;
        items[component.LiveSlot] = null;
        component.LiveSlot = -1;
        holes = true;
    }

    /// <summary>Calls the current components; those added meanwhile wait for the next run.</summary>
    public void Run(Action<Component> step)
    {
        for (int i = 0, end = items.Count; i < end; i++)
            if (items[i] is { Alive: true } component) Stage.Guard(component, step);
        if (!holes) return;
        int kept = 0;
        for (int i = 0; i < items.Count; i++)
        {
            if (items[i] is not { } component) continue;
            component.LiveSlot = kept;
            items[kept++] = component;
        }
        items.RemoveRange(kept, items.Count - kept);
        holes = false;
    }
}
