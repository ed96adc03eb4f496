/*
 * Presents the round's scoring rule and remaining time, then hands over to UILeader. Close, a tap
 * outside and Play all go through CloseAndShowLeader, which has an unnamed player enter a name
 * before ShowLeader runs.
 */
namespace EventEndless;

/// <summary>Announces a round. Every way out leads to the leaderboard, for which the player needs a name.</summary>
public sealed class UIEndlessIntro : RoundPopup
{
    EventData eventModel = null!;

    public override void OnShow()
    {
        base.OnShow();
        eventModel = APIManager.eventData!;
        txtContent.SetTextI18n(eventModel.ContentTerm);
        CheckTimeEvent(eventModel);
    }

    public override void OnClickBtnClose() => CloseAndShowLeader();
    public override void OnClickBtnOutSide() => CloseAndShowLeader();
    protected override void OnClickBtnPlay() => CloseAndShowLeader();

    protected override void ShowEnded() => btnPlay.Node.Active = false;

    void CloseAndShowLeader()
    {
        if (!UIUserProfile.OpenIfUnnamed(ShowLeader)) ShowLeader();
    }

    void ShowLeader()
    {
        // ShowLeader may be called late by the name popup, when this one is already gone or
        // closing.
        if (!Alive || IsClosing) return;
        // The callback is taken off before closing and passed on, so the map's chain continues
        // when the leaderboard is hidden, not when this popup is.
        var next = hideCallBack;
        hideCallBack = null;
        OnHideAnimation();
        UILeader.Open(eventModel, onHide: next);
    }
}
