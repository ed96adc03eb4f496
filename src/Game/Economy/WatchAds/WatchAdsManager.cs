/// <summary>What videos pay, and how often.</summary>
public static class WatchAdsManager
{
    const string Count = "ad_gw", Since = "ad_gw_t";

    static DataItemBase Saved => DataManager.Get().common;
    static DateTime Now => Stage.Current.Clock.DeviceNow;

    /// <summary>A win's coins can be doubled so many times a day.</summary>
    public static bool CanWatchAdsDoubleCoin()
    {
        int most = TableManager.Instance.tableGlobal.limitAdsDoubleCoin;
        DateTime since = default;
        if (most == -1 || !DateTimeUtils.TryParseExact(Saved.GetString(Since, ""), ref since)) return true;
        if (since.Date == Now.Date) return Saved.GetInt(Count, 0) < most;
        Saved.SetInt(Count, 0);
        Saved.SetString(Since, DateTimeUtils.GetStringFormatExact(Now));
        return true;
    }

    public static void CountWatchAdsDoubleCoin() => Saved.SetInt(Count, Saved.GetInt(Count, 0) + 1);

    public static void SetTimeWatchAdsDoubleCoin()
    {
        if (Saved.GetString(Since, "") == "") Saved.SetString(Since, DateTimeUtils.GetStringFormatExact(Now));
    }
}
