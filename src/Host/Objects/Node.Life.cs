namespace Lobbyhop.Host;

/// <summary>
/// The node's life cycle. Showing runs the creation steps of everything that becomes visible, then the enable steps; hiding runs the
/// disable steps. All of it happens inside the call, in component order, parents first.
/// </summary>
public sealed partial class Node
{
    bool active = true;

    /// <summary>False from the moment of <see cref="Destroy"/>.</summary>
    public bool Alive { get; private set; } = true;

    /// <summary>The node's own switch.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value) return;
            active = value;
            parent?.LayoutChanged();
            RefreshTree();
        }
    }

    /// <summary>Shown together with everything above it, up to the stage.</summary>
    public bool ActiveInTree { get; private set; }

    /// <summary>
    /// The node stops being alive, drawn and touched at once; its disable and destroy steps run at the end of the frame.
    /// </summary>
    public void Destroy()
    {
        if (!Alive) return;
        Leave();
        MarkDead();
        Stage.Current.Bury(this);
    }

    public void DestroyChildren()
    {
        foreach (var child in Children) child.Destroy();
    }

    void MarkDead()
    {
        Alive = false;
        foreach (var c in components) c.Alive = false;
        foreach (var child in children) child.MarkDead();
    }

    /// <summary>Runs a destroyed node's last steps, at the end of the frame.</summary>
    internal void Remove()
    {
        MarkDead();
        RefreshTree();
        var last = new List<Component>();
        Collect(last);
        foreach (var component in last) component.Node.Remove(component);
        parent = null;
    }

    internal void Remove(Component component)
    {
        if (!components.Contains(component)) return;
        Stage.Current.Sleep(component);
        if (component.Created) Stage.Guard(component, static c => c.OnDestroy());
        Stage.Guard(component, static c => c.AfterDestroy());
        components.Remove(component);
    }

    /// <summary>Runs the enable and disable steps that a change of the tree or of a switch requires.</summary>
    internal void RefreshTree()
    {
        bool now = active && Alive && (IsRoot || parent is { ActiveInTree: true });
        if (now == ActiveInTree) return;
        // The steps may change the tree; nodes that they add or show refresh themselves.
        var changed = new List<Component>();
        Switch(now, changed);
        if (now)
        {
            foreach (var c in changed) Create(c);
            foreach (var c in changed) Wake(c);
            return;
        }
        foreach (var c in changed)
        {
            if (c.Node.ActiveInTree) continue;
            Stage.Current.Sleep(c);
            Stage.Current.Routines.EndAll(c);
        }
    }

    void Switch(bool shown, List<Component> found)
    {
        ActiveInTree = shown;
        found.AddRange(components);
        foreach (var child in children)
            if (child.ActiveInTree != shown && (child.active || !shown)) child.Switch(shown, found);
    }

    void Collect(List<Component> found)
    {
        found.AddRange(components);
        foreach (var child in children) child.Collect(found);
    }

    /// <summary>A component was added, or its switch was turned.</summary>
    internal void Refresh(Component component)
    {
        if (!ActiveInTree || !component.Alive) return;
        Create(component);
        if (component.Enabled) Wake(component);
        else Stage.Current.Sleep(component);
    }

    static void Create(Component component)
    {
        if (component.Created || !component.Alive || !component.Node.ActiveInTree) return;
        component.Created = true;
        Stage.Guard(component, static c => c.OnCreate());
    }

    static void Wake(Component component)
    {
        if (component.Created && component.IsActive) Stage.Current.Wake(component);
    }
}
