/// <summary>The map's button for the daily quests.</summary>
public sealed class DailyQuestButton : MapButton
{
    public DailyQuestInfor bubbleQuestInfor = null!;

    protected override string Popup => UIConstants.UIDailyQuest;
    protected override UnlockData Rule => TableManager.Instance.tableDailyQuest.unlock;
    protected override bool HasNotice => DailyQuestManager.CheckHasNoti();

    protected override void Open(Action? onHide)
    {
        // Before the popup opens, since it makes one row for each quest then in the list.
        DailyQuestManager.CheckResetNewDay();
        base.Open(onHide);
        // After the reset, which clears this flag on a new day, and before Refresh, so that the
        // notice sees it set.
        DailyQuestManager.SetShown();
        GameAnalytics.TrackEvent("ClickQuestBtn");
        Refresh();
    }
}
