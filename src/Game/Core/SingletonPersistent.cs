/// <summary>
/// A component that exists once for the whole run and survives every change of scenes. Asking for it finds an active
/// one or makes it, from the layout Lasting/TYPE if there is one; a second copy destroys its own object.
/// </summary>
public abstract class SingletonPersistent<T> : Component where T : SingletonPersistent<T>, new()
{
    static readonly PerStage<T?> instance = new(static () => null);

    public static T Instance
    {
        get
        {
            ref var known = ref instance.Value;
            if (known is { Alive: true }) return known;
            known = Stage.Current.Find<T>();
            return known ??= Make();
        }
    }

    static T Make()
    {
        var (stage, layout) = (Stage.Current, "Lasting/" + typeof(T).Name);
        return stage.Layouts.Has(layout)
            ? stage.Layouts.Make(layout, stage.Lasting).Get<T>()!
            : new Node(typeof(T).Name, stage.Lasting).Add<T>();
    }

    protected sealed override void OnCreate()
    {
        ref var known = ref instance.Value;
        if (known is { Alive: true } && known != this)
        {
            Node.Destroy();
            return;
        }
        known = (T)this;
        Stage.Scenes.Keep(Node);
        OnRegister();
    }

    /// <summary>The creation step of the one instance; a second copy never gets here.</summary>
    protected virtual void OnRegister() { }
}
