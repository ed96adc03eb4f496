// How often a day a video may double the coins of a win.
public static partial class WatchAdsManager
{
    const string KEY_AD_GAME_WIN_COUNT = "ad_gw", KEY_AD_GAME_WIN_TIME = "ad_gw_t";

    public static bool CanWatchAdsDoubleCoin()
    {
        int limit = TableManager.Instance.tableGlobal.limitAdsDoubleCoin;
        return limit == -1 || GetCountToday() < limit;
    }

    public static void CountWatchAdsDoubleCoin() => Saved.SetInt(KEY_AD_GAME_WIN_COUNT, GetCountToday() + 1);

    /// <summary>Begins the day's count if there is none yet.</summary>
    public static void SetTimeWatchAdsDoubleCoin() => GetCountToday();

    static int GetCountToday()
    {
        DailyReset.Check(KEY_AD_GAME_WIN_TIME, static () => Saved.SetInt(KEY_AD_GAME_WIN_COUNT, 0));
        return Saved.GetInt(KEY_AD_GAME_WIN_COUNT);
    }
}
