/// <summary>The map button of an event with saved progress.</summary>
/// <param name="clickEvent">What analytics call a tap on it.</param>
public abstract class StageEventButton(string clickEvent) : EventButton
{
    protected abstract EventRecord? Round { get; }
    protected override int SecondsLeft => Round?.SecondsLeft ?? 0;

    protected abstract void FetchRound();

    protected override void OnCreate()
    {
        base.OnCreate();
        // Another player's data has taken this one's place.
        if (Round == null) FetchRound();
    }

    protected override void Open(Action? onHide)
    {
        base.Open(onHide);
        GameAnalytics.TrackEvent(clickEvent);
    }
}
