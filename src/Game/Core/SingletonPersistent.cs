/// <summary>
/// A component that exists once for the whole run and survives every change of scenes. Asking for it finds an active
/// one or makes it on an object named after its type; a second copy destroys its own object.
/// </summary>
public abstract class SingletonPersistent<T> : Component where T : SingletonPersistent<T>, new()
{
    static T? instance;

    public static T Instance
    {
        get
        {
            if (instance is { Alive: true }) return instance;
            instance = Stage.Current.Find<T>();
            return instance ??= new Node(typeof(T).Name, Stage.Current.Lasting).Add<T>();
        }
    }

    protected sealed override void OnCreate()
    {
        if (instance is { Alive: true } && instance != this)
        {
            Node.Destroy();
            return;
        }
        instance = (T)this;
        Stage.Scenes.Keep(Node);
        OnRegister();
    }

    /// <summary>The creation step of the one instance; a second copy never gets here.</summary>
    protected virtual void OnRegister() { }
}
