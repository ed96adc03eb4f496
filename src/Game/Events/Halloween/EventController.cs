/*
 * Connects the shared stage-event button to the candy board's popup, unlock rule and round.
 */
namespace EventHalloween;

/// <summary>The candy board's button on the map.</summary>
public sealed class EventController() : StageEventButton("ClickBtnHalloween")
{
    protected override string Popup => UIConstants.UIHalloween;
    protected override UnlockData Rule => Rules.halloweenUnlock;
    protected override EventRecord? Round => APIManager.eventData;
    /// <summary>
    /// Compares the balance with the first stage's tile price, whichever stage is open.
    /// </summary>
    protected override bool HasNotice => !APIManager.HasClaimedAllReward() && new CandyStage(0).CanFlipTile;

    protected override void FetchRound() => APIManager.GetEventData();
}
