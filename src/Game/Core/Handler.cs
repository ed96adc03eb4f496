/// <summary>
/// The listeners of one event, in the order they subscribed. An action stands for its method on its object, so a new
/// delegate of the same method finds the old one. Who joins during a fire is still called in it; who leaves is not.
/// </summary>
public sealed class Handler<T> : HandlerBase where T : struct
{
    readonly List<(Action<T> Action, object? Watcher)> listeners = [];
    readonly List<Action<T>> removed = [];
    int firing;

    public override int Count => listeners.Count;

    public void Subscribe(object? watcher, Action<T> action)
    {
        removed.Remove(action);
        if (IndexOf(action) < 0) listeners.Add((action, watcher));
    }

    public void Unsubscribe(Action<T> action)
    {
        if (IndexOf(action) >= 0) removed.Add(action);
    }

    /// <summary>An exception reaches the caller and skips the remaining listeners.</summary>
    public void Fire(T arg)
    {
        firing++;
        try
        {
            for (int i = 0; i < listeners.Count; i++)
                if (removed.Count == 0 || !removed.Contains(listeners[i].Action)) listeners[i].Action(arg);
        }
        finally
        {
            firing--;
        }
        CleanUp();
    }

    public override void CleanUp()
    {
        // Positions must not shift under an outer fire of the same event.
        if (firing > 0 || removed.Count == 0) return;
        listeners.RemoveAll(l => removed.Contains(l.Action));
        removed.Clear();
    }

    public override bool FixWatchers()
    {
        CleanUp();
        int gone = 0;
        foreach (var (action, watcher) in listeners)
        {
            if (watcher is not Component { Alive: false }) continue;
            removed.Add(action);
            gone++;
        }
        CleanUp();
        return gone == 0;
    }

    int IndexOf(Action<T> action) => listeners.FindIndex(l => l.Action == action);
}
