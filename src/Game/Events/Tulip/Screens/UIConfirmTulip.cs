/*
 * Asks the player, after a lost tulip level, to pay for a replay or give up. Both ways to pay end
 * in ReplayThisLevel, which opens the goal of the same level again; closing the popup charges a
 * life and leads to the lose screen. Either way the other popups are closed before the next one
 * opens.
 */
using GamePlay;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace EventTulip;

/// <summary>Giving up would restart the stage: offers to replay only the lost level, for gems or a video.</summary>
public sealed class UIConfirmTulip : UIPopup
{
    /// <summary>With more levels of the stage won, the replay is only sold for gems.</summary>
    const int MostWonForVideo = 2;

    public Button btnGem = null!, btnWatch = null!, btnBack = null!;
    public Label txtContent = null!, txtPrice = null!;
    public LevelPath path = null!;

    static int Price => APIManager.data.costGemNSC;

    protected override void InitEvents()
    {
        // For a stage from level 6 with 7 levels won, 7 - 6 + 1 = 2 are won in the stage.
        int first = APIManager.GetCurrentStageData().level_from, wonInStage = APIManager.GetCurrentLevel() - first + 1;
        path.Show(static (cell, index, stage) => cell.InitDataConfirm(index, stage));
        txtContent.SetTextI18n("TulipEvent/content_confirm", "LEVEL", first);
        txtPrice.Text = $"{Price}";
        // With 2 won the video is still offered, with 3 it is not.
        btnWatch.Node.Active = wonInStage <= MostWonForVideo && AllAdsManager.Instance.IsCanShowRewardedVideo();
        btnGem.AddListener(OnClickBtnGem);
        btnWatch.AddListener(OnClickBtnWatch);
        btnBack.AddListener(OnHideAnimation);
    }

    public override void OnShow()
    {
        base.OnShow();
        ShowOnTopBar(static bar => bar.ShowTopBarGem());
    }

    void OnClickBtnGem()
    {
        // Asked before the gems are taken, so a refusal costs nothing.
        if (APIManager.eventData.Refuses()) return;
        if (CurrencyManager.GetGem() < Price)
        {
            UIUtils.OpenSmallIAP(Price);
            return;
        }
        CurrencyManager.CostGem(Price, GameAnalytics.Purchase("NSCTulip"));
        ReplayThisLevel();
    }

    void OnClickBtnWatch()
    {
        if (APIManager.eventData.Refuses()) return;
        UIUtils.WatchVideo(btnWatch.Node, "NSCTulip", WatchAdsPlace.normal, () =>
        {
            // The video ends later, and the popup may be gone or closing by then.
            if (Alive && !IsClosing) ReplayThisLevel();
        }, "WatchAdsNSCTulip");
    }

    void ReplayThisLevel()
    {
        GameAnalytics.TrackEvent("RetryGameLoseTulip");
        CloseWithSecondChance();
        // Cleared so that the boosters of the lost attempt do not carry over into the replay.
        GamePlayManager.boostData.Reset();
        UILevelGoalTulip.OpenNextLevel();
    }

    /// <summary>Gives up.</summary>
    public override void OnClickBtnClose()
    {
        // Only giving up charges the life here; the paid replay skips it.
        GamePlayManager.Instance!.ChargeLife();
        // Must come before the lose screen opens, or that screen would be closed with the others.
        CloseWithSecondChance();
        PopupManager.Instance.OpenPopup(UIConstants.UIGameLoseTulip);
    }

    void CloseWithSecondChance()
    {
        OnHideAnimation();
        // This popup is left out because it is already closing by its own animation.
        PopupManager.Instance.CloseAllPopupsBut(this);
    }
}
