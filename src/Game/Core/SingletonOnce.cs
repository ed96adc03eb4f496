/// <summary>
/// A component that exists at most once, as long as its scene. It is never made on demand, so callers allow for its
/// absence; a second copy destroys its own object.
/// </summary>
public abstract class SingletonOnce<T> : Component where T : SingletonOnce<T>
{
    static readonly PerStage<T?> instance = new(static () => null);
    bool registered;

    public static T? Instance => instance.Value is { Alive: true } found ? found : null;

    protected sealed override void OnCreate()
    {
        if (Instance != null && Instance != this)
        {
            Node.Destroy();
            return;
        }
        instance.Value = (T)this;
        registered = true;
        OnRegister();
    }

    protected sealed override void OnDestroy()
    {
        if (instance.Value == this) instance.Value = null;
        if (registered) OnUnregister();
    }

    /// <summary>The creation step of the one instance; a second copy never gets here.</summary>
    protected virtual void OnRegister() { }

    /// <summary>The destruction step of what has been the instance.</summary>
    protected virtual void OnUnregister() { }
}
