namespace Lobbyhop.Host;

/// <summary>Behaviour on a <see cref="Node"/>. The stage calls its steps; see Stage for their order.</summary>
public abstract class Component
{
    bool enabled = true;
    internal bool Created, Awake, Started;
    internal int LiveSlot = -1;
    Action? whenDisabled, whenDestroyed;

    public Node Node { get; internal set; } = null!;

    /// <summary>False from the moment of <see cref="Destroy"/>, though the last steps come at the end of the frame.</summary>
    public bool Alive { get; internal set; } = true;

    /// <summary>The component's own switch. Its node has another one.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (Node != null) Node.Refresh(this);
        }
    }

    /// <summary>Alive, switched on, and its node shown in the whole tree.</summary>
    public bool IsActive => Alive && enabled && Node.ActiveInTree;

    protected Stage Stage => Stage.Current;

    /// <summary>Once, when the node is first shown, inside the call that shows it.</summary>
    protected internal virtual void OnCreate() { }
    protected internal virtual void OnEnable() { }
    /// <summary>Once, before the first <see cref="OnFrame"/>.</summary>
    protected internal virtual void OnStart() { }
    /// <summary>Every frame, with game seconds. Only called for types that override it.</summary>
    protected internal virtual void OnFrame(float seconds) { }
    protected internal virtual void OnDisable() { }
    protected internal virtual void OnDestroy() { }
    /// <summary>The window was minimised (true) or is back (false).</summary>
    protected internal virtual void OnPause(bool paused) { }
    protected internal virtual void OnFocus(bool focused) { }
    /// <summary>The player closes the game; the preferences are written after this.</summary>
    protected internal virtual void OnQuit() { }
    /// <summary>The node's size has changed; called in the layout step.</summary>
    protected internal virtual void OnResize() { }

    public T? Get<T>() where T : class => Node.Get<T>();

    /// <summary>Starts a routine that ends with this component's node: when it is hidden or destroyed.</summary>
    public Routine Run(IEnumerator<Wait> steps) => Stage.Routines.Start(this, steps);

    /// <summary>Calls this once, after the next disable step: the way to undo what the enable step has begun.</summary>
    public void WhenDisabled(Action undo) => whenDisabled += undo;

    /// <summary>Calls this after the destroy step.</summary>
    public void WhenDestroyed(Action undo) => whenDestroyed += undo;

    internal void AfterDisable() => Interlocked.Exchange(ref whenDisabled, null)?.Invoke();

    internal void AfterDestroy()
    {
        AfterDisable();
        whenDestroyed?.Invoke();
    }

    public void Destroy()
    {
        if (!Alive) return;
        Alive = false;
        Stage.Bury(this);
    }

    public override string ToString() => $"{GetType().Name} on {Node?.Path}";
}
