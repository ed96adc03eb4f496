/*
 * Builds one cell for each row of the ladder table, then draws the cells from the progress that
 * WatchAdsManager keeps. After a video, EarnStep saves and grants first, and only then does the
 * presentation run: the bar, the badge, then the chest or the item, and at last EndPresentation.
 * lockTouch is active through that run and also tells ShowNewDay to leave the cells alone.
 * UpdateUi repeats each second to keep the timer, the button and the cool-down text current.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The ladder of video gifts: each video earns the next step.</summary>
public sealed class UIWatchAds : UIPopup
{
    public ScrollView scrollRect = null!;
    public WatchAdsItem watchAdsPrefab = null!;
    public Node lockTouch = null!, coolDown = null!;
    public Button btnWatchAds = null!;
    public Label txtWatchAdsDis = null!, txtTimer = null!;

    readonly List<WatchAdsItem> listWatchAdsItem = [];

    public override void OnShow()
    {
        base.OnShow();
        var steps = TableManager.Instance.tableWatchAds.data;
        foreach (var step in steps)
        {
            var cell = watchAdsPrefab.Node.Copy(scrollRect.Content).Get<WatchAdsItem>()!;
            cell.Node.Active = true;
            // A bar leads to the following step, so the last cell hides its own.
            cell.Init(step, hideProgress: step == steps[^1]);
            listWatchAdsItem.Add(cell);
        }
        UpdateScrollView();
        // The cells must exist by now. With 3 steps earned the index is 3 - 2 = 1, the second
        // cell; the clamp also covers a progress beyond the last step.
        ScrollToStep(WatchAdsManager.GetWatchAdsProgress(), atOnce: true);
        UpdateUi();
        this.InvokeRepeatingSafe(UpdateUi, 1, 1);
        ShowOnTopBar(static bar => bar.ShowTopBarFull(showAddBtn: false, hotelId: -2));
        MediationAdsController.Instance.DoInit();
    }

    protected override void InitEvents()
    {
        btnWatchAds.AddListener(OnClickBtnWatchAds);
        this.Listen<NewDayEvent>(_ => ShowNewDay());
    }

    void UpdateScrollView()
    {
        int progress = WatchAdsManager.GetWatchAdsProgress();
        for (int i = 0; i < listWatchAdsItem.Count; i++) listWatchAdsItem[i].ShowProgress(i + 1, progress);
    }

    /// <summary>The step before it stays in view, since its bar leads there.</summary>
    void ScrollToStep(int number, bool atOnce) =>
        scrollRect.ScrollTo(listWatchAdsItem[Math.Clamp(number - 2, 0, listWatchAdsItem.Count - 1)].Node, atOnce);

    void UpdateUi()
    {
        txtTimer.Text = GameUtils.GetTimeStringFormat2(Math.Max(0, WatchAdsManager.GetTimeRemaingReset()));

        // Asking also clears a cool-down that has ended and resets the burst count, so this
        // repeated call is what brings the button back.
        int wait = WatchAdsManager.GetTimeCoolDownWatch();
        btnWatchAds.Node.Active = wait <= 0;
        coolDown.Active = wait > 0;
        if (wait > 0) txtWatchAdsDis.SetTextI18n("Popup/watch_ads_available_after", "TIME", GameUtils.GetTimeString(wait));
    }

    void ShowNewDay()
    {
        // A reward that is being presented redraws the steps when it ends.
        if (lockTouch.Active) return;
        UpdateScrollView();
        ScrollToStep(1, atOnce: false);
    }

    void OnClickBtnWatchAds()
    {
        GameAnalytics.TrackEvent("CLICK_WATCH_ADS_POPUP_BUTTON", new() { ["detail"] = WatchAdsManager.GetWatchAdsProgress() });
        UIUtils.WatchVideo(btnWatchAds.Node, "WATCH_ADS_NEW", WatchAdsPlace.normal, () =>
        {
            // The step is saved and granted before the popup is checked, so closing the popup
            // during the video costs only the animation.
            var (number, rewards) = WatchAdsManager.EarnStep();
            if (Alive) PlayAnimSlider(number, rewards);
        });
    }

    void PlayAnimSlider(int number, List<GameRewardItem> rewards)
    {
        lockTouch.Active = true;
        // The video just counted may have started a cool-down, which should show without waiting
        // for the next tick.
        UpdateUi();
        ScrollToStep(number, atOnce: false);
        var reached = listWatchAdsItem[number - 1];
        // The bar that fills belongs to the step before: step 4 fills the bar of index 2. Step 1
        // has none before it and goes straight to its badge.
        if (number == 1) Swing();
        else listWatchAdsItem[number - 2].PlayAnimSlider(Swing);

        void Swing() => reached.PlayRotateAnim(() =>
        {
            UpdateScrollView();
            // For a chest the list holds the one reward that EarnStep drew. Otherwise the first
            // reward alone is presented here, though all are granted.
            if (reached.data.IsChest) OpenChest(reached, rewards);
            else EffectUtil.CreatOneItemReward(rewards[0], Node, reached.rewardItem.imgIcon.Node, EndPresentation);
        });
    }

    /// <summary>
    /// addReward is false because EarnStep has already granted the reward.
    /// </summary>
    void OpenChest(WatchAdsItem step, List<GameRewardItem> rewards) =>
        UIUtils.CreatBoxAuto(new(.5f), step.imgBg.Node.WorldPosition, UIGameReward.BoxPosition, 1, () =>
            UIUtils.CreatRewardBox(new() { rewards = rewards, addReward = false, onClaim = EndPresentation }));

    void EndPresentation()
    {
        // EarnStep grants without a notice, so it goes out here, and before the Alive check so
        // that a closed popup does not hold it back.
        CurrencyManager.RaiseCurrencyEvent();
        if (!Alive) return;
        lockTouch.Active = false;
        // Also catches up with a new day that ShowNewDay skipped during the presentation.
        UpdateScrollView();
    }
}
