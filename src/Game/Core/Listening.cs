/// <summary>Subscriptions to the event bus that end by themselves.</summary>
public static class Listening
{
    /// <summary>Listens until the component is disabled or hidden. Call it in <c>OnEnable</c>, or in a popup's <c>InitEvents</c>.</summary>
    public static void Listen<T>(this Component listener, Action<T> handler) where T : struct
    {
        EventManager.Subscribe(listener, handler);
        listener.WhenDisabled(() => EventManager.Unsubscribe(handler));
    }

    /// <summary>Listens also while hidden, until the component is destroyed. Call it once.</summary>
    public static void ListenUntilDestroyed<T>(this Component listener, Action<T> handler) where T : struct
    {
        EventManager.Subscribe(listener, handler);
        listener.WhenDestroyed(() => EventManager.Unsubscribe(handler));
    }
}
