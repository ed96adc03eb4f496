// How often a day a video may double the coins of a win.
public static partial class WatchAdsManager
{
    const string KEY_AD_GAME_WIN_COUNT = "ad_gw", KEY_AD_GAME_WIN_TIME = "ad_gw_t";

    public static bool CanWatchAdsDoubleCoin()
    {
        int limit = TableManager.Instance.tableGlobal.limitAdsDoubleCoin;
        if (limit == -1 || GetTime(KEY_AD_GAME_WIN_TIME) is not { } since) return true;
        if (since.Date == Now.Date) return Saved.GetInt(KEY_AD_GAME_WIN_COUNT) < limit;
        Saved.SetInt(KEY_AD_GAME_WIN_COUNT, 0);
        SetTime(KEY_AD_GAME_WIN_TIME, Now);
        return true;
    }

    public static void CountWatchAdsDoubleCoin() => Saved.SetInt(KEY_AD_GAME_WIN_COUNT, Saved.GetInt(KEY_AD_GAME_WIN_COUNT) + 1);

    public static void SetTimeWatchAdsDoubleCoin()
    {
        if (Saved.GetString(KEY_AD_GAME_WIN_TIME) == "") SetTime(KEY_AD_GAME_WIN_TIME, Now);
    }
}
