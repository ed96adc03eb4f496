/// <summary>A gift for each day in a row, seven of them in a cycle. A day without a claim starts the cycle again.</summary>
public static class DailyBonusManager
{
    public const int TOTAL_DAY_REWARD = 7;
    const string KeyLastDay = "dailybonus_idx", KeyLastClaim = "dailybonus_time";
    const int ReminderHour = 8;

    static DataItemBase Saved => DataManager.Get().common;
    static DateTime Now => Stage.Current.Clock.DeviceNow;

    /// <summary>The day from 1 to 7 that can be claimed now, or -1.</summary>
    public static int GetDayRewards()
    {
        int next = Math.Max(0, Saved.GetInt(KeyLastDay)) + 1;
        return (DateTimeUtils.GetTomorrowTimeStamp() - GetTimeDailyBonus()).TotalDays switch
        {
            < 1 => -1,
            < 2 when next <= TOTAL_DAY_REWARD => next,
            _ => 1,
        };
    }

    /// <param name="day">The day that was paid. It is not asked for again, since midnight may have passed in the open popup.</param>
    public static void SaveDailyBonusState(int day)
    {
        Saved.SetInt(KeyLastDay, day);
        Saved.SetString(KeyLastClaim, DateTimeUtils.GetStringFormatExact(DateTimeUtils.GetTomorrowTimeStamp()));
    }

    /// <summary>The last second of the day of the last claim.</summary>
    public static DateTime GetTimeDailyBonus() => DateTimeUtils.ParseOrMin(Saved.GetString(KeyLastClaim));

    /// <summary>Schedules a reminder for each morning after the last claim.</summary>
    public static void CheckPushNotification()
    {
        var lastClaim = DateTimeUtils.Parse(Saved.GetString(KeyLastClaim));
        var morning = (lastClaim ?? Now).Date.AddHours(ReminderHour);
        if (lastClaim == null && morning > Now) Remind(0, morning);
        for (int day = 1; day < TableManager.Instance.tableGlobal.dailyBonusNotifyDay; day++) Remind(day, morning.AddDays(day));
    }

    static void Remind(int day, DateTime due) => LocalNotificationManager.SendReminder(
        (due - Now).TotalSeconds, LocalNotificationManager.DAILY_BONUS_ID + day, "push_noti_daily_bonus", "layout_noti_daily_reward");
}
