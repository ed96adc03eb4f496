/// <summary>
/// A component that exists at most once, as long as its scene. It is never made on demand, so callers allow for its
/// absence; a second copy destroys its own object.
/// </summary>
public abstract class SingletonOnce<T> : Component where T : SingletonOnce<T>
{
    static T? instance;
    bool registered;

    public static T? Instance => instance is { Alive: true } ? instance : null;

    protected sealed override void OnCreate()
    {
        if (Instance != null && Instance != this)
        {
            Node.Destroy();
            return;
        }
        instance = (T)this;
        registered = true;
        OnRegister();
    }

    protected sealed override void OnDestroy()
    {
        if (instance == this) instance = null;
        if (registered) OnUnregister();
    }

    /// <summary>The creation step of the one instance; a second copy never gets here.</summary>
    protected virtual void OnRegister() { }

    /// <summary>The destruction step of what has been the instance.</summary>
    protected virtual void OnUnregister() { }
}
