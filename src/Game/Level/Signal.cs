namespace GamePlay;

/// <summary>Calls its listeners in the order they joined, also when one of them fails. They may join and leave meanwhile.</summary>
public sealed class Signal
{
    readonly List<Action> listeners = [];

    public void Add(Action listener) => listeners.Add(listener);
    public void Remove(Action listener) => listeners.Remove(listener);

    public void Fire()
    {
        foreach (var listener in listeners.ToArray())
            if (listeners.Contains(listener)) Stage.Guard(listener, static l => l());
    }
}

/// <summary>A <see cref="Signal"/> that says something.</summary>
public sealed class Signal<T>
{
    readonly List<Action<T>> listeners = [];

    public void Add(Action<T> listener) => listeners.Add(listener);
    public void Remove(Action<T> listener) => listeners.Remove(listener);

    public void Fire(T argument)
    {
        foreach (var listener in listeners.ToArray())
            if (listeners.Contains(listener)) Stage.Guard(listener, l => l(argument));
    }
}
