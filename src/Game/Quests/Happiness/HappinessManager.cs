/// <summary>Counts the small tasks that stand in for a missing video. Only so many may be completed in a day.</summary>
public static class HappinessManager
{
    static DataCommon Saved => DataManager.Get().common;
    static DateTime Now => Stage.Current.Clock.DeviceNow;

    public static bool ChecCanShowHappiness()
    {
        if (GetTimeHappiness().Date != Now.Date) SetCount(0);
        return Saved.HappinessDailyCount < TableManager.Instance.tableHappiness.configs.limit;
    }

    public static void CountShowHappiness() => SetCount(Saved.HappinessDailyCount + 1);

    public static DateTime GetTimeHappiness() => DateTimeUtils.ParseOrMin(Saved.HappinessDailyDate);

    static void SetCount(int count)
    {
        Saved.HappinessDailyDate = DateTimeUtils.GetStringFormatExact(Now);
        Saved.HappinessDailyCount = count;
    }
}
