namespace EventWT;

/// <summary>The world tour's button on the map.</summary>
public sealed class EventController : EventButton
{
    protected override string Popup => UIConstants.UIWorldTour;
    protected override UnlockData Rule => Rules.worldTourUnlock;
    protected override int SecondsLeft => EventManagers.GetTimeRemainEvent();
    protected override bool IsShown => base.IsShown && EventManagers.CheckRandomFinish();
    protected override bool HasNotice => EventManagers.HasRewardToClaim();

    protected override void OnCreate()
    {
        base.OnCreate();
        if (EventManagers.eventData == null) EventManagers.GetEventData();
    }

    protected override void Open(Action? onHide)
    {
        base.Open(onHide);
        GameAnalytics.TrackEvent("ClickBtnWorldTour");
    }
}
