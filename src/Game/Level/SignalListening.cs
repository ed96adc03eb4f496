namespace GamePlay;

/// <summary>Subscriptions to the level's signals that end by themselves, like those of <see cref="Listening"/>.</summary>
public static class SignalListening
{
    /// <summary>Listens until the component is disabled or hidden.</summary>
    public static void Listen(this Component listener, Signal signal, Action handler)
    {
        signal.Add(handler);
        listener.WhenDisabled(() => signal.Remove(handler));
    }

    public static void Listen<T>(this Component listener, Signal<T> signal, Action<T> handler)
    {
        signal.Add(handler);
        listener.WhenDisabled(() => signal.Remove(handler));
    }

    /// <summary>Listens also while hidden, until the component is destroyed. Call it once.</summary>
    public static void ListenUntilDestroyed(this Component listener, Signal signal, Action handler)
    {
        signal.Add(handler);
        listener.WhenDestroyed(() => signal.Remove(handler));
    }
}
