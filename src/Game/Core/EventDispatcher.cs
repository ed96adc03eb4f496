/// <summary>Seconds left of the buy-2-get-1 sale; 0 or less when it is over.</summary>
public delegate void Buy2Get1(int time);

/// <summary>The one notice beside the event bus: the countdown of the buy-2-get-1 sale.</summary>
public static class EventDispatcher
{
    static readonly PerStage<Buy2Get1?> listeners = new(static () => null);

    public static event Buy2Get1? onBuy2Get1Update
    {
        add => listeners.Value += value;
        remove => listeners.Value -= value;
    }

    public static void RaiseBuy2Get1Event(int timeRemaining) => listeners.Value?.Invoke(timeRemaining);
}
