public sealed class TableDailyQuest
{
    public List<DailyQuestModel> taskDatas = [];

    /// <summary>The one for finishing the others.</summary>
    public DailyQuestModel complete = new();
    public UnlockData unlock = new();
}
