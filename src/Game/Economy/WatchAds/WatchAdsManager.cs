/// <summary>The daily ladder of video gifts, which come in bursts with a cool-down between them.</summary>
public static partial class WatchAdsManager
{
    const string KeyProgress = "wads_progress", KeyBurstCount = "wads_count", KeyCoolDownEnd = "wads_cooldown";
    const string KeyLastReset = "wads_timereset_new", KeyLegacyReset = "wads_timereset";

    static DataItemBase Saved => DataManager.Get().common;
    static DateTime Now => Stage.Current.Clock.DeviceNow;
    static TableWatchAds Table => TableManager.Instance.tableWatchAds;

    public static void CheckResetNewDay() => DailyReset.Check(KeyLastReset, ResetNewDay);

    /// <summary>A running cool-down goes on.</summary>
    public static void ResetNewDay()
    {
        SetTime(KeyLastReset, Now);
        Saved.SetString(KeyLegacyReset, "");
        Saved.SetInt(KeyProgress, 0);
        ResetWatchAdsCount();
    }

    public static int GetTimeRemaingReset() => (int)(DateTimeUtils.GetTomorrowTimeStamp() - Now).TotalSeconds;

    /// <summary>Videos watched today; it may exceed the number of steps.</summary>
    public static int GetWatchAdsProgress()
    {
        CheckResetNewDay();
        return Saved.GetInt(KeyProgress);
    }

    /// <summary>Counts a watched video and grants the next step, without change notices. Past the top, the last step repeats.</summary>
    /// <returns>The step's number, from 1, and what it gave.</returns>
    public static (int Number, List<GameRewardItem> Rewards) EarnStep()
    {
        int progress = GetWatchAdsProgress() + 1;
        Saved.SetInt(KeyProgress, progress);
        IncreaseWatchAdsCount();
        int number = Math.Min(progress, Table.data.Count);
        var step = Table.data[number - 1];
        List<GameRewardItem> rewards = step.IsChest ? [step.reward[Stage.Current.Random.Next(step.reward.Count)]] : step.reward;
        GameUtils.SaveListGameRewardItem(rewards, raiseEvent: false,
            new() { ["change_type"] = TRACK_EVENT_NAME.WATCH_ADS_NEW, ["detail"] = number });
        GameAnalytics.TrackEvent("WATCH_ADS_SUCCESS_NEW", new() { ["detail"] = number });
        return (number, rewards);
    }

    static void IncreaseWatchAdsCount()
    {
        int count = Saved.GetInt(KeyBurstCount) + 1;
        Saved.SetInt(KeyBurstCount, count);
        if (count >= Table.cool_down_watch_count) SetTime(KeyCoolDownEnd, Now.AddSeconds(Table.cool_down_watch));
    }

    static void ResetWatchAdsCount()
    {
        if (Saved.GetInt(KeyBurstCount) != 0) Saved.SetInt(KeyBurstCount, 0);
    }

    /// <summary>Seconds left, or -1 without a cool-down. Asking after its end starts the next burst.</summary>
    public static int GetTimeCoolDownWatch()
    {
        if (GetTime(KeyCoolDownEnd) is not { } end) return -1;
        int left = (int)(end - Now).TotalSeconds;
        if (left > 0) return left;
        Saved.SetString(KeyCoolDownEnd, "");
        ResetWatchAdsCount();
        return left;
    }

    public static bool CanWatchAds() => GetTimeCoolDownWatch() <= 0;

    static DateTime? GetTime(string key) => DateTimeUtils.Parse(Saved.GetString(key));
    static void SetTime(string key, DateTime time) => Saved.SetString(key, DateTimeUtils.GetStringFormatExact(time));
}
