namespace EventHalloween;

/// <summary>The candy board's button on the map.</summary>
public sealed class EventController : EventButton
{
    protected override string Popup => UIConstants.UIHalloween;
    protected override UnlockData Rule => Rules.halloweenUnlock;
    protected override int SecondsLeft => APIManager.GetTimeRemainEvent();
    protected override bool HasNotice => !APIManager.HasClaimedAllReward() && new CandyStage(0).IsAffordable;

    protected override void OnCreate()
    {
        base.OnCreate();
        if (APIManager.eventData == null) APIManager.GetEventData();
    }

    protected override void Open(Action? onHide)
    {
        base.Open(onHide);
        GameAnalytics.TrackEvent("ClickBtnHalloween");
    }
}
