/*
 * Shows the player's score against the tournament's joining threshold, and carries out the joining
 * itself. OnShow fills the popup from the current tournament. When EventController.Join opens it,
 * ShowGiftUnlock also claims the gift, OnJoined shows the reward box, and claiming that closes the
 * popup, after which Join opens the leaderboard. The ways out check for a name first.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace EventHT;

/// <summary>How far the player is from joining a group. Nobody leaves it without a name, since the group will see it.</summary>
public sealed class UIQuest : RoundPopup
{
    EventModel eventModel = null!;

    public Button btnReward = null!, btnInfor = null!;
    public EventInfor uiInfor = null!;
    public Image imgProcess = null!, imgEvent = null!;
    public Label txtProgress = null!;

    /// <summary>
    /// Counts as 0 until the standing has arrived.
    /// </summary>
    int Score => APIManager.GetMeData(eventModel.id)?.score ?? 0;

    public override void OnShow()
    {
        base.OnShow();
        eventModel = APIManager.eventData!;
        imgEvent.Picture = APIManager.GetIconEvent(eventModel);
        txtProgress.Text = $"{Score}/{eventModel.join_require}";
        imgProcess.Fill = 0;
        // The bar stops at full while the label shows the real score. 30 of 120 fills .25, where
        // the cast avoids an integer division; a requirement of 0 takes the first branch and is
        // not divided by.
        Node.Count(0f, Score >= eventModel.join_require ? 1 : (float)Score / eventModel.join_require, .5f, fill => imgProcess.Fill = fill);
        txtContent.SetTextI18n($"Event/content_{(int)eventModel.count_by}", "GOAL", eventModel.join_require);
        CheckTimeEvent(eventModel);
    }

    protected override void InitEvents()
    {
        base.InitEvents();
        btnReward.AddListener(() => Get<EventRewardBubble>()!.Toggle(btnReward.Node.WorldPosition, eventModel.GetRewardUnlock()));
        btnInfor.AddListener(uiInfor.Show);
    }

    /// <summary>Joins a group and hands over the gift for that.</summary>
    public void ShowGiftUnlock()
    {
        // eventModel is set in OnShow, so that must have run before.
        var gift = eventModel.GetRewardUnlock();
        UIUtils.ShowLoadIndicator();
        APIManager.SetClaimUnlock(eventModel.id, gift, () => OnJoined(gift), static () => UIUtils.HideLoadIndicator());
    }

    void OnJoined(List<GameRewardItem> gift)
    {
        var report = new Dictionary<string, object>
        {
            ["event_ht_id"] = eventModel.id,
            ["score"] = Score,
            ["detail"] = "claim unlock event ht",
        };
        UIUtils.HideLoadIndicator();
        UIUtils.CreatRewardBox(new() { rewards = gift, onClaim = OnClickBtnClose }, report);
        APIManager.GetNewMeData(eventModel.id);
        // Both are fetched while the reward box is open, because the leaderboard that follows
        // needs the group.
        APIManager.GetLeaderBoardEvent(eventModel.id);
        GameAnalytics.TrackEvent("ClaimUnlockHT", report);
    }

    public override void OnClickBtnOutSide() => OnClickBtnClose();

    public override void OnClickBtnClose()
    {
        // If the profile opens for a missing name, it gets OnHideAnimation to call, so the popup
        // is not hidden here.
        if (Alive && !UIUserProfile.OpenIfUnnamed(OnHideAnimation)) OnHideAnimation();
    }

    protected override void OnClickBtnPlay()
    {
        if (UIUserProfile.OpenIfUnnamed(OnHideAnimation)) return;
        // Must be cleared before hiding; otherwise the map's next automatic step would start
        // alongside the level.
        hideCallBack = null;
        OnHideAnimation();
        UIMap.Instance!.OnClickBtnPlay(null);
    }
}
