/// <summary>The seven days of the daily bonus. A tap on today's card, or anywhere around the popup, claims it.</summary>
public sealed class DailyBonusController : UIPopup
{
    /// <summary>By position: two rows of three, then the last day.</summary>
    static readonly float[] entranceDelays = [0, .16f, .24f, 0, .16f, .24f, .32f];

    public DailyBonusItem dailyBonusItem = null!, dailyItem7Day = null!;
    public Node dailyBonusRootItem = null!;

    DailyBonusItem? todayItem;

    public override void OnShow()
    {
        base.OnShow();
        int today = DailyBonusManager.GetDayRewards();
        foreach (var (index, day) in TableManager.Instance.tableDailyBonus.configs.Index())
        {
            bool last = day.id == DailyBonusManager.TOTAL_DAY_REWARD;
            var cell = last ? dailyItem7Day : dailyBonusItem.Node.Copy(dailyBonusRootItem).Get<DailyBonusItem>()!;
            cell.Node.Active = true;
            cell.Init(day, today, entranceDelays.ElementAtOrDefault(index), OnClaim);
            if (day.id == today) todayItem = cell;
        }
        MediationAdsController.Instance.DoInit();
    }

    public override void OnClickBtnOutSide()
    {
        if (todayItem == null) OnHideAnimation();
        else OnClaim(todayItem);
    }

    void OnClaim(DailyBonusItem item)
    {
        if (TableManager.Instance.tableGlobal.enableDoubleDailyBonus != 1 || !AllAdsManager.Instance.IsCanShowRewardedVideo())
        {
            ShowReward(item);
            return;
        }
        PopupManager.Instance.OpenPopup<UIDoubleReward>(UIConstants.UIDoubleReward,
            offer => offer.InitData(() => ShowRewardX2(item), () => ShowReward(item), "ClaimX2DailyBonus", item.data.reward));
    }

    void ShowReward(DailyBonusItem item) => Claim(item.data.id, item.data.reward, TRACK_EVENT_NAME.DAILY_BONUS);

    void ShowRewardX2(DailyBonusItem item) =>
        Claim(item.data.id, UIDoubleReward.Doubled(item.data.reward), TRACK_EVENT_NAME.DAILY_BONUS_X2);

    void Claim(int day, List<GameRewardItem> rewards, TRACK_EVENT_NAME changeType)
    {
        // A restart of the map's chain can open a second popup, and only the first claim may pay.
        if (DailyBonusManager.GetDayRewards() != -1)
        {
            // The chain goes on after the reward box.
            UIUtils.CreatRewardBox(new() { rewards = rewards, onClaim = hideCallBack },
                new() { ["change_type"] = changeType, ["detail"] = "day" + day, ["location"] = TrackingLocation.Map });
            SetOnHideCallBack(null);
            ChapterManager.CountDailyBonusClaimRewardMultiDays();
            ChapterManager.CountDailyBonusClaimReward(day);
            DailyBonusManager.SaveDailyBonusState(day);
        }
        OnHideAnimation();
    }
}
