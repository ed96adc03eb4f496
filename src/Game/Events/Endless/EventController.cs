/*
 * Draws the map's button for the round in APIManager.eventData and, on a 30 second timer, lets
 * APIManager check for newer leaderboards. A press on the button and the map's chain after a run
 * both end in OnClickBtnEvent, which opens UILeader if a round is known and the internet check
 * passes.
 */
using Lobbyhop.Host.Drawing;

namespace EventEndless;

/// <summary>The map's button of the endless challenge. It also keeps the leaderboards fresh.</summary>
public sealed class EventController : EventButton
{
    const float RefreshSeconds = 30;

    public Image imgEvent = null!;

    protected override string Popup => UIConstants.UILeaderEndless;
    protected override UnlockData Rule => Rules.unlockEndless;
    protected override int SecondsLeft => APIManager.GetTimeRemainEvent();
    protected override int SecondsShown => APIManager.GetTimeShowEvent();

    protected override void OnEnable() => this.InvokeRepeatingSafe(AutoRefreshRank, 0, RefreshSeconds);

    public override void Refresh()
    {
        base.Refresh();
        if (Node.Active) imgEvent.Picture = APIManager.GetIconEvent(APIManager.eventData);
    }

    protected override void Open(Action? onHide) => OnClickBtnEvent();

    public static void OnClickBtnEvent()
    {
        if (APIManager.eventData is { } round && UIUtils.RequireInternet()) UILeader.Open(round);
    }

    /// <summary>
    /// Runs at once when the button is enabled and then on the timer. It skips its turn while the
    /// introduction or the leaderboard is open, so no check starts from here under a list that is
    /// being read.
    /// </summary>
    static void AutoRefreshRank()
    {
        var popups = PopupManager.Instance;
        if (popups.IsActivePopup(UIConstants.UIEndlessIntro) || popups.IsActivePopup(UIConstants.UILeaderEndless)) return;
        APIManager.CheckToGetNewLeader();
    }
}
