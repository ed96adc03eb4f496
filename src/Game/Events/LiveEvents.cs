/// <summary>Lets the next round of each event begin in a running game.</summary>
public static class LiveEvents
{
    static readonly PerStage<RoundWatch[]> watches = new(static () =>
    [
        // It counts what happens in the normal levels, so the next round begins at once.
        new(() => EventHT.APIManager.eventData?.SecondsLeft, EventHT.APIManager.StartGame, duringPlay: true),
        new(() => EventEndless.APIManager.eventData?.SecondsLeft, EventEndless.APIManager.StartGame),
        new(() => EventWT.EventManagers.eventData?.SecondsLeft, EventWT.EventManagers.GetEventData),
        new(() => EventTulip.APIManager.eventData?.SecondsLeft, EventTulip.APIManager.GetEventData),
        new(() => EventHalloween.APIManager.eventData?.SecondsShown, EventHalloween.APIManager.GetEventData),
    ]);

    /// <summary>Called twice a second.</summary>
    public static void Update()
    {
        if (!TimeUtils.useServerTime) return;
        foreach (var watch in watches.Value) watch.Update();
    }
}
