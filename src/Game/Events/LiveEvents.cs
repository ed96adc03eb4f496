/// <summary>Lets the next round of each event begin in a running game.</summary>
public static class LiveEvents
{
    sealed class Watches
    {
        /// <summary>It counts what happens in the normal levels, so its next round begins at once.</summary>
        public readonly RoundWatch Tournament = new(() => EventHT.APIManager.eventData?.SecondsLeft, EventHT.APIManager.StartGame);

        /// <summary>These wait until the player is free.</summary>
        public readonly RoundWatch[] Others =
        [
            new(() => EventEndless.APIManager.eventData?.SecondsLeft, EventEndless.APIManager.StartGame),
            new(() => EventWT.EventManagers.eventData?.SecondsLeft, EventWT.EventManagers.GetEventData),
            new(() => EventTulip.APIManager.eventData?.SecondsLeft, EventTulip.APIManager.GetEventData),
            new(() => EventHalloween.APIManager.eventData?.SecondsShown, EventHalloween.APIManager.GetEventData),
        ];
    }

    static readonly PerStage<Watches> watches = new(static () => new());

    /// <summary>Called twice a second.</summary>
    public static void Update()
    {
        if (!TimeUtils.useServerTime) return;
        watches.Value.Tournament.Update();
        if (RoundEnd.IsPlayerBusy) return;
        foreach (var watch in watches.Value.Others) watch.Update();
    }
}
