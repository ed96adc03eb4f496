/// <summary>What map, quests and achievements ask about a hotel's upgrades. Hidden items do not count.</summary>
public static class UpgradeUtils
{
    /// <summary>Every item is at its highest level and, if asked, delivered.</summary>
    public static bool IsFullUpgrade(int hotelId, bool checkDeliveryTime)
    {
        var items = Items(hotelId);
        return items.Count > 0 && items.TrueForAll(i => i.Saved.level >= i.Highest && !(checkDeliveryTime && IsDelivering(i.Saved)));
    }

    /// <summary>The same, but a hotel without upgrades is full.</summary>
    public static bool IsFullUpgradeVer2(int hotelId, bool checkDeliveryTime) =>
        Items(hotelId).Count == 0 || IsFullUpgrade(hotelId, checkDeliveryTime);

    /// <summary>Some item that is there has a next level and, if asked, the player can pay for it.</summary>
    public static bool CanMakeUpgrade(int hotelId, bool checkEnoughCoinGem)
    {
        int completed = DataManager.Get().GetHotelLevel(hotelId);
        int coins = CurrencyManager.GetCoin(hotelId), gems = CurrencyManager.GetGem();
        return Items(hotelId)
            .Exists(i => i.Rows.Exists(r => r.unlockAt - 1 <= completed) && i.Rows.Find(r => r.level == i.Saved.level + 1) is { } next
            && (!checkEnoughCoinGem || next.costCoin <= coins && next.costGem <= gems));
    }

    /// <summary>How many items can reach a level, and how many have.</summary>
    public static void GetTotalUpgradeCountByLevel(int hotelId, int upgradeLvl, out int upgradedCount, out int upgradeableLvl,
        bool checkTimeDeliver)
    {
        var items = Items(hotelId);
        upgradeableLvl = items.Count(i => i.Highest >= upgradeLvl);
        upgradedCount = items.Count(i => i.LevelNow(checkTimeDeliver) >= upgradeLvl);
    }

    /// <summary>How much of all that can be bought is there, from 0 to 1.</summary>
    public static float GetUpgradedPart(int hotelId)
    {
        var items = Items(hotelId);
        int all = items.Sum(i => i.Highest - 1);
        return all == 0 ? 0 : (float)items.Sum(i => i.LevelNow(checkDelivery: true) - 1) / all;
    }

    /// <summary>Items at their highest level.</summary>
    public static int GetUpgradeMaxCount(int hotelId, bool checkDeliveryTime) =>
        Items(hotelId).Count(i => i.LevelNow(checkDeliveryTime) >= i.Highest);

    /// <summary>The rows whose delivery can be claimed, in the order of the file; null for a hotel without upgrades.</summary>
    public static List<UpgradeData>? GetListItemsNeedClaim(int mapId, out string prefixMulti)
    {
        prefixMulti = "";
        if (UpgradeManager.GetUpgradeDatas(mapId) is not { data.Count: > 0 } config) return null;
        prefixMulti = config.prefix_multi;
        int completed = DataManager.Get().GetHotelLevel(mapId);
        var record = DataManager.Get().GetDataUpgrade(mapId);
        // Other deliveries wait for the end of a tutorial: the van would cover the buttons that it points at.
        int? taught = TutorialMapManager.Instance.TaughtUpgrade;
        return config.data.Where(r => r.unlockAt - 1 <= completed && (taught == null || r.id == taught)).DistinctBy(r => r.id)
            .Select(r => (Saved: record.GetModel(r.id), Row: config.Find(r.id, record.GetModel(r.id).level)))
            .Where(i => i.Row != null && IsDue(i.Saved, i.Row)).Select(i => i.Row!).ToList();
    }

    internal static bool IsDue(UpgradeModel saved, UpgradeData row)
    {
        if (string.IsNullOrEmpty(saved.time_dv) || saved.claim_dv == 1) return false;
        var rules = TableManager.Instance.tableGlobal;
        // Enough ads have brought the price of not waiting down to nothing.
        bool Free(int price, int lessAnAd) => price > 0 && price - lessAnAd * saved.w_ad <= 0;
        if (rules.enableWatchAdsDouble != 1 && row.timeDelivery > 0 &&
            (Free(row.gemDelivery, rules.upgradeGemCostDecrease) || Free(row.coinDelivery, rules.upgradeCoinCostDecrease))) return true;
        return GetDelivery(saved) <= Stage.Current.Clock.DeviceNow;
    }

    /// <summary>When the item's last delivery ends or has ended; null before the first.</summary>
    public static DateTime? GetDelivery(UpgradeModel saved)
    {
        DateTime end = default;
        return DateTimeUtils.TryParseExact(saved.time_dv, ref end) ? end : null;
    }

    static bool IsDelivering(UpgradeModel saved) => GetDelivery(saved) > Stage.Current.Clock.DeviceNow;

    /// <summary>Hours, minutes and seconds, however many hours there are.</summary>
    public static string GetDeliveryTimeFormat(int seconds) => GameUtils.GetTimeString("%hh:%mm:%ss", seconds);

    public static string GetItemNameI18N(int hotelId, int itemId) =>
        I18nExtension.GetTextI18n($"Upgrade/{UpgradeManager.GetUpgradeDatas(hotelId)?.prefix_multi}upgr_{hotelId}_{itemId}");

    sealed record Item(List<UpgradeData> Rows, UpgradeModel Saved)
    {
        public int Highest => Rows.Max(r => r.level);

        /// <summary>Without the level that is still on its way, if asked.</summary>
        public int LevelNow(bool checkDelivery) => checkDelivery && Saved.level > 1 && IsDelivering(Saved) ? Saved.level - 1 : Saved.level;
    }

    static List<Item> Items(int hotelId)
    {
        var record = DataManager.Get().GetDataUpgrade(hotelId);
        return (UpgradeManager.GetAllUpgradeData(hotelId) ?? []).Where(r => !r.IsHidden).GroupBy(r => r.id)
            .Select(g => new Item([.. g], record.GetModel(g.Key))).ToList();
    }
}
