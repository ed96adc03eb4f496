using GamePlay;

/// <summary>The hotels' upgrade files, and which row of them is in force.</summary>
public static class UpgradeManager
{
    sealed class State
    {
        public readonly Dictionary<int, UpgradeConfig> Configs = [];
        public int LostSince;
        public bool FirstLossToCome = true;
    }

    static readonly PerStage<State> state = new(static () => new());

    /// <summary>None for a hotel without a readable file.</summary>
    public static UpgradeConfig? GetUpgradeDatas(int id)
    {
        var known = state.Value.Configs;
        if (known.TryGetValue(id, out var config)) return config;
        if (ParseConfig(id) is not { } parsed) return null;
        return known[id] = parsed;
    }

    public static List<UpgradeData>? GetAllUpgradeData(int hotelId) => GetUpgradeDatas(hotelId)?.data;

    static UpgradeConfig? ParseConfig(int id)
    {
        try
        {
            return HotelFiles.Read(id, "UpgradeConfig.json") is { } text ? JsonUtils.DeserializeObject<UpgradeConfig>(text) : null;
        }
        catch (Exception e)
        {
            Log.Error($"ParseConfig : {e}");
            return null;
        }
    }

    /// <summary>The level from which the item is there; -1 for one that the hotel does not have.</summary>
    public static int GetLevelUnlock(string configName, int hotelId = -1) =>
        GetAllUpgradeData(HotelOr(hotelId))?.Find(r => r.configName == configName)?.unlockAt ?? -1;

    /// <summary>
    /// The row that counts in play. A bought level counts once its delivery was claimed; until then the one below does.
    /// </summary>
    public static UpgradeData? GetUpgradeData(string configName, int hotelId = -1, int levelId = -1)
    {
        hotelId = HotelOr(hotelId);
        if (GetUpgradeDatas(hotelId) is not { } config) return null;
        var rows = config.data;
        if (config.auto_upgrade == 1) return ByLevelPlayed(rows, configName, levelId == -1 ? GamePlayManager.currentLevel : levelId);

        if (rows.Find(r => r.configName == configName) is not { } item) return null;
        if (item.IsHidden)
            foreach (var row in rows)
                if (!row.IsHidden && row.targetIds.Contains(item.id)) item = row;

        var saved = DataManager.Get().GetDataUpgrade(hotelId).GetModel(item.id);
        var bought = config.Find(item.id, saved.level);
        bool onItsWay = saved is { claim_dv: 0, level: >= 2 } && bought is { timeDelivery: > 0 } && UpgradeUtils.GetDelivery(saved) != null;
        return onItsWay ? config.Find(item.id, saved.level - 1) : bought;
    }

    static UpgradeData? ByLevelPlayed(List<UpgradeData> rows, string configName, int levelId)
    {
        var item = rows.Where(r => r.configName == configName).OrderByDescending(r => r.level).ToList();
        return item.Find(r => r.recommend <= levelId) ?? item.FirstOrDefault();
    }

    static int HotelOr(int hotelId) => hotelId == -1 ? GamePlayManager.currentHotel : hotelId;

    /// <summary>Whether the map opens the upgrade screen by itself: when something can be bought, or to console after losses.</summary>
    public static bool CanAutoShowUpgrade()
    {
        int hotel = GamePlayManager.currentHotel;
        var rules = TableManager.Instance.tableGlobal;
        if (DataManager.Get().GetHotelLevel(hotel) <= 0 || !GameUtils.IsFeatureUnlocked(rules.upgradeUnlock)) return false;
        if (UpgradeUtils.IsFullUpgrade(hotel, checkDeliveryTime: true)) return false;

        var last = GamePlayManager.previousState;
        if (last == GamePreviousState.None) return false;
        if (UpgradeUtils.CanMakeUpgrade(hotel, checkEnoughCoinGem: true)) return true;
        if (last == GamePreviousState.Win) return false;

        var counts = state.Value;
        if (counts is { LostSince: 1, FirstLossToCome: true })
        {
            counts.FirstLossToCome = false;
            return true;
        }
        return counts.LostSince >= 2 && rules.countShowUpgrade != 0 && counts.LostSince % rules.countShowUpgrade == 1;
    }

    public static void CountLoseTime() => state.Value.LostSince++;

    /// <summary>After a win or with other saved data. The next loss then counts as the second.</summary>
    public static void ResetCountLose() => state.Value.LostSince = 1;
}
