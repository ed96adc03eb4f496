/// <summary>
/// The typed event bus. <c>Fire</c> calls the listeners inside the call, in the order they subscribed; an exception of
/// one reaches the firer. Components subscribe through <see cref="Listening"/>.
/// </summary>
public sealed class EventManager
{
    static readonly PerStage<EventManager?> instance = new(static () => null);
    readonly Dictionary<Type, HandlerBase> handlers = new(100);

    /// <summary>Made by the first fire or subscription.</summary>
    public static EventManager Instance
    {
        get
        {
            if (instance.Value is { } bus) return bus;
            instance.Value = bus = new EventManager();
            new Node("[EventHelper]", Stage.Current.Lasting).Add<EventHelper>();
            return bus;
        }
    }

    public static void Fire<T>(T args) where T : struct => Instance.HandlerOf<T>().Fire(args);

    public static void Subscribe<T>(object? watcher, Action<T> action) where T : struct =>
        Instance.HandlerOf<T>().Subscribe(watcher, action);

    public static void Unsubscribe<T>(Action<T> action) where T : struct
    {
        if (instance.Value != null && instance.Value.handlers.TryGetValue(typeof(T), out var handler))
            ((Handler<T>)handler).Unsubscribe(action);
    }

    /// <summary>Of all events.</summary>
    public int ListenerCount => handlers.Values.Sum(h => h.Count);

    /// <summary>Applies the pending removals of all events.</summary>
    public void CleanUp()
    {
        foreach (var handler in handlers.Values) handler.CleanUp();
    }

    /// <summary>Drops listeners that were destroyed without unsubscribing.</summary>
    public void CheckHandlersOnLoad()
    {
        foreach (var handler in handlers.Values) handler.FixWatchers();
    }

    internal Handler<T> HandlerOf<T>() where T : struct
    {
        if (handlers.TryGetValue(typeof(T), out var known)) return (Handler<T>)known;
        var handler = new Handler<T>();
        handlers.Add(typeof(T), handler);
        return handler;
    }
}
