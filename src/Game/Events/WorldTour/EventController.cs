/*
 * Connects the map button to EventManagers. It stays hidden until the track has its full number of
 * slots, and carries a notice while a reward can be claimed.
 */
namespace EventWT;

/// <summary>The world tour's button on the map.</summary>
public sealed class EventController() : StageEventButton("ClickBtnWorldTour")
{
    protected override string Popup => UIConstants.UIWorldTour;
    protected override UnlockData Rule => Rules.worldTourUnlock;
    protected override EventRecord? Round => EventManagers.eventData;
    protected override bool IsShown => base.IsShown && EventManagers.CheckRandomFinish();
    protected override bool HasNotice => EventManagers.HasRewardToClaim();

    protected override void FetchRound() => EventManagers.GetEventData();
}
