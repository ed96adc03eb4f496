/// <summary>
/// A component that exists once for the whole run and survives every change of scenes. Asking for it finds an active
/// one or makes it on an object named after its type; a second copy destroys its own object.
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
            return known ??= new Node(typeof(T).Name, Stage.Current.Lasting).Add<T>();
        }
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
