namespace EventTulip;

/// <summary>The tulip event's button on the map. It appears once the event's hotel is downloaded.</summary>
public sealed class EventController() : StageEventButton("ClickBtnTulip")
{
    protected override string Popup => UIConstants.UIEventTulip;
    protected override UnlockData Rule => Rules.tulipUnlock;
    protected override EventRecord? Round => APIManager.eventData;
    protected override bool IsShown => base.IsShown && APIManager.HotelDownloaded();

    protected override void FetchRound() => APIManager.GetEventData();
}
