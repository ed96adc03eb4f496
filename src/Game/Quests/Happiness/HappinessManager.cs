/// <summary>Counts the small tasks that stand in for a missing video. Only so many may be completed in a day.</summary>
public static class HappinessManager
{
    static DataCommon Saved => DataManager.Get().common;

    public static bool ChecCanShowHappiness() => GetCountToday() < TableManager.Instance.tableHappiness.configs.limit;

    public static void CountShowHappiness() => Saved.HappinessDailyCount = GetCountToday() + 1;

    public static DateTime GetTimeHappiness() => DateTimeUtils.ParseOrMin(Saved.HappinessDailyDate);

    static int GetCountToday()
    {
        DailyReset.Check(DataCommon.KeyHappinessDate, static () => Saved.HappinessDailyCount = 0);
        return Saved.HappinessDailyCount;
    }
}
