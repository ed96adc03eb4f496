using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace GamePlay;

/// <summary>Offers to go on with a level that is about to be lost: for gems, more each time.</summary>
public sealed class UISecondChance : UIPopup
{
    const float ReasonSeconds = 2;

    /// <summary>Why the level is about to be lost. A tap on it leads on to the offer.</summary>
    public Button btnOpenPopup = null!;
    public Node panelPopup = null!;
    public Label txtTitle = null!, txtContentReward = null!, txtPrice = null!;
    public Button btnBuy = null!, btnWatch = null!;
    public UIEventMissOut missOut = null!;

    /// <summary>One thing of the offer; copied for each.</summary>
    public RewardItem rewardCell = null!;

    RewardPackData packData = new();

    static GamePlayManager Level => GamePlayManager.Instance!;

    /// <summary>Gems for this offer.</summary>
    public int numGemNeeded { get; private set; }

    public override void OnShow()
    {
        base.OnShow();
        // A click may have lost the level, by throwing something away, but it has not asked for this.
        Stage.Pointers.Ignore(PanelEntrance.Seconds);
        ShowOnTopBar(static bar => bar.ShowTopBarGem(false));
    }

    protected override void InitEvents()
    {
        btnOpenPopup.AddListener(OnClickBtnOpenPopup);
        Node.After(ReasonSeconds, OnClickBtnOpenPopup);
        btnBuy.AddListener(Buy);
        btnWatch.AddListener(OnClickBtnWatch);
        btnWatch.Node.Active = GamePlayManager.IsEndless && !EventEndless.APIManager.isWatchAdsNSC
            && AllAdsManager.Instance.IsCanShowRewardedVideo();
    }

    public void InitData(RewardPackData packData)
    {
        this.packData = packData;
        var rules = TableManager.Instance.tableSecondChance.datas;
        numGemNeeded = rules.priceDefault + rules.priceAddNextTime * (GamePlayManager.countTimeNSC - 1);
        txtPrice.Text = $"{numGemNeeded}";
        txtContentReward.SetTextI18n(packData.contentReward);
        txtTitle.SetTextI18n("SecondChance/pack_name" + NameOf(GamePlayManager.previousState));
        // A guest who leaves can break a second rule before the panel opens, and the title answers the first.
        panelPopup.GetBelow<LoseReason>()!.Reason = GamePlayManager.previousState;
        foreach (var reward in packData.rewards) AddCell(reward);
        AudioManager.Instance.PlayAudio(AudioConstant.Second_Chance);
        TrackEvent();
    }

    static void TrackEvent()
    {
        var report = LevelReport.Run(Level.currentLevelData, GamePlayManager.boostData);
        report["score"] = UiTopbarGameplay.Instance!.GetCurrentScore();
        GameAnalytics.TrackEventGamePlayOld("SHOW_NSC", report);
    }

    void AddCell(GameRewardItem reward)
    {
        var cell = rewardCell.Node.Copy();
        cell.Active = true;
        var item = cell.Get<RewardItem>()!;
        item.SetData(reward);
        item.txtNumber.Text = reward.type == RewardType.NMT ? $"+{reward.number}s" : $"+{reward.number}";
    }

    /// <summary>Time over and nobody left to come have names of their own.</summary>
    static int NameOf(GamePreviousState reason)
    {
        if (LoseReason.RuleIcon(reason) != "") return (int)reason;
        var bar = UiTopbarGameplay.Instance!;
        if (bar.GetTimeRemain() <= 0) return (int)GamePreviousState.NotEnoughTime;
        return bar.GetCusRemain() <= 0 ? (int)GamePreviousState.NotEnoughCus : (int)reason;
    }

    void OnClickBtnOpenPopup()
    {
        if (panelPopup.Active) return;
        btnOpenPopup.Node.Active = false;
        panelPopup.Active = true;
        panelPopup.BounceIn(Node);
    }

    /// <summary>The server takes no score after the end of a round, while a level of another event still brings its reward.</summary>
    static bool Refuses() => GamePlayManager.IsEndless && EventEndless.APIManager.eventData.Refuses();

    void Buy()
    {
        if (Refuses()) return;
        if (CurrencyManager.GetGem() < numGemNeeded)
        {
            UIUtils.OpenShop();
            return;
        }
        CurrencyManager.CostGem(numGemNeeded, new() { ["location"] = "GamePlay", ["change_type"] = "BUY_NSC" });
        GoOn();
        TrackEvent();
    }

    void OnClickBtnWatch()
    {
        if (Refuses()) return;
        UIUtils.WatchVideo(btnWatch.Node, "EndlessNSC", WatchAdsPlace.normal, () =>
        {
            if (!Alive || IsClosing) return;
            GoOn();
            EventEndless.APIManager.isWatchAdsNSC = true;
        }, "WATCH_NSC_ENDLESS_CLICK");
    }

    void GoOn()
    {
        Level.UnPause();
        Level.TakeSecondChance(packData.rewards);
        OnHideAnimation();
    }

    /// <summary>No, thank you.</summary>
    public override void OnClickBtnClose()
    {
        if (IsClosing || missOut.CheckShowBubble()) return;
        if (GamePlayManager.currentMode == LevelModeType.Tulip && EventTulip.APIManager.IsShowNSC())
        {
            PopupManager.Instance.OpenPopup(UIConstants.UIConfirmTulip);
            return;
        }
        OnHideAnimation();
        Level.UnPause();
        Level.HandleGameLose();
    }
}
