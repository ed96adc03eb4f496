using GamePlay;

/// <summary>The map button of an event with saved progress. While no round is running, each visit to the map asks for one.</summary>
/// <param name="clickEvent">What analytics call a tap on it.</param>
public abstract class StageEventButton(string clickEvent) : EventButton
{
    protected abstract EventRecord? Round { get; }
    protected override int SecondsLeft => Round?.SecondsLeft ?? 0;

    /// <summary>Null for an event without levels of its own.</summary>
    protected virtual LevelModeType? Mode => null;

    protected abstract void FetchRound();

    protected override void OnCreate()
    {
        base.OnCreate();
        // The reply wipes an ended round, so it has to wait while the player comes back from its level to take the reward.
        if (Round == null || (SecondsLeft <= 0 && GamePlayManager.currentMode != Mode)) FetchRound();
    }

    protected override void Open(Action? onHide)
    {
        base.Open(onHide);
        GameAnalytics.TrackEvent(clickEvent);
    }
}
