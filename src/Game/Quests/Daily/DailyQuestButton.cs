/// <summary>The map's button for the daily quests.</summary>
public sealed class DailyQuestButton : MapButton
{
    protected override string Popup => UIConstants.UIDailyQuest;
    protected override UnlockData Rule => TableManager.Instance.tableDailyQuest.unlock;
}
