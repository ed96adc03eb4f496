namespace EventTulip;

/// <summary>The tulip event's button on the map. It appears once the event's hotel is downloaded.</summary>
public sealed class EventController : EventButton
{
    protected override string Popup => UIConstants.UIEventTulip;
    protected override UnlockData Rule => Rules.tulipUnlock;
    protected override int SecondsLeft => APIManager.GetTimeRemainEvent();
    protected override bool IsShown => base.IsShown && APIManager.HotelDownloaded();

    protected override void OnCreate()
    {
        base.OnCreate();
        if (APIManager.eventData == null) APIManager.GetEventData();
    }

    protected override void Open(Action? onHide)
    {
        base.Open(onHide);
        GameAnalytics.TrackEvent("ClickBtnTulip");
    }
}
