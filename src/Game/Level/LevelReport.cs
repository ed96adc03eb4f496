namespace GamePlay;

/// <summary>The analytics parameters that all results of a run share.</summary>
static class LevelReport
{
    public static Dictionary<string, object> Goals(LevelData level) => new()
    {
        ["goal_coin"] = level.gold,
        ["goal_like"] = level.likes,
        ["goal_key"] = level.keys,
        ["goal_smile"] = level.smiles,
        ["goal_match_key"] = level.match_keys,
        ["lv_trash"] = level.no_trash,
        ["lv_banished"] = level.no_banished,
        ["lv_expire"] = level.no_expire,
    };

    public static Dictionary<string, object> Run(LevelData level, UsingBoostData boosts)
    {
        var report = Goals(level);
        report["buy_nsc"] = GameSupport.countUsingNSC;
        report["music_show"] = GameSupport.countUsingMusicShow;
        report["magic_wand"] = GameSupport.countUsingMagicWand;
        report["boost_x2_coin"] = boosts.doubleIncome ? "1" : "0";
        report["flash_speed"] = boosts.superStaff ? "1" : "0";
        report["supper_staff"] = boosts.superMachines ? "1" : "0";
        return report;
    }

    /// <summary>Of a run that is lost or given up.</summary>
    public static Dictionary<string, object> OfLoss()
    {
        var count = GamePlayManager.dataCount;
        return Run(GamePlayManager.Instance!.currentLevelData, GamePlayManager.boostData).With(count, "coin_earn", count.gold);
    }

    /// <summary>A report that fails must not keep a popup from opening or closing.</summary>
    public static void Track(string failure, Action report)
    {
        try
        {
            report();
        }
        catch (Exception e)
        {
            Log.Error(failure + e);
        }
    }

    public static Dictionary<string, object> With(this Dictionary<string, object> report, LevelDataCount count, string coinKey, int coins)
    {
        report[coinKey] = coins;
        report["like"] = count.likes;
        report["smile"] = count.smiles;
        report["match_key"] = count.match_keys;
        report["key"] = count.keys;
        return report;
    }

    /// <summary>How often the level was lost since it was last won.</summary>
    public static int TimesLost
    {
        get => PlayerPrefsManager.GetInt(GameAnalytics.GetLevelFormat());
        set => PlayerPrefsManager.SetInt(GameAnalytics.GetLevelFormat(), value);
    }

    /// <summary>Deletes the counter, so that the save does not keep a key for every level ever won.</summary>
    public static void ForgetLosses() => DataUtils.DeleteKey(GameAnalytics.GetLevelFormat());
}
