/*
 * Sets up levels, upgrades, tutorials and wallet so that a game can begin in the middle. Write
 * loads the tables, then, for a start with progress, fills in each hotel up to the chosen one and
 * marks one-time offers as seen. Gems and the caller's own changes come last.
 */
namespace Lobbyhop.Bot;

/// <summary>Writes the saved game of a <see cref="Start"/> into the current stage's data folder.</summary>
public static class PreparedSave
{
    /// <param name="waitUntil">Runs frames until a download has ended.</param>
    public static void Write(Start start, Action<Func<bool>> waitUntil)
    {
        TableManager.Instance.Init();
        if (start.HasProgress)
        {
            // A hotel at order 2 takes the first three of the list, itself included.
            foreach (var hotel in HotelDataManager.GetListMapData().Take(HotelDataManager.GetHotelOrder(start.Hotel) + 1))
            {
                Download(hotel.hotel_id, waitUntil);
                WriteHotel(hotel, start);
            }
            foreach (var row in TableManager.Instance.tableTutorialMap.configs.Where(r => !start.Tutorials.Contains(r.save_key)))
                DataManager.Get().tutorial.SetInt(row.save_key, 1);
            // Marking every goal as already announced keeps the toasts away.
            if (!start.Toasts)
                AchievementManager.database.ForEach(static row => DataManager.Get().achievement.SetRecomentStage(row.id, row.goals.Count));
            UISupport.SetKeyClaimRate();
            UISupport.SetKeyRate();
            DataManager.Get().common.SetInt(AccountSteps.KeySuggested, 1);
            DataManager.Get().minigame.SetInt(MiniGamePromote.WasOffered, 1);
            if (!start.DailyBonus) SkipDailyBonus();
        }
        // This also applies to a first start, while Coins and Upgraded have no effect without
        // progress. Prepare runs last, so it can override everything above.
        if (start.Gems is { } gems) CurrencyManager.SetGem(gems);
        start.Prepare?.Invoke();
    }

    /// <summary>A claim in the far future keeps every day from being due.</summary>
    public static void SkipDailyBonus() => DataManager.Get().common.SetString("dailybonus_time", "2999/12/31 23:59:59");

    static void Download(int hotel, Action<Func<bool>> waitUntil)
    {
        if (!BundleGamePlayManager.NeedDownload(hotel) || BundleGamePlayManager.IsDownloaded(hotel)) return;
        BundleGamePlayManager.Download(BundleGamePlayManager.GetModelDownload(hotel)!);
        waitUntil(() => BundleGamePlayManager.IsDownloaded(hotel));
    }

    static void WriteHotel(MapData hotel, Start start)
    {
        var record = DataManager.Get().GetDataHotel(hotel.hotel_id);
        record.UnLock = 1;
        // Earlier hotels are complete. In the chosen one, a negative number counts back from the
        // end: -1 of 20 levels gives 19.
        record.Level = hotel.hotel_id != start.Hotel ? hotel.total_level : start.Won < 0 ? hotel.total_level + start.Won : start.Won;
        record.SetInt("reward_unlock", 1);
        if (hotel.hotel_id != start.Hotel) record.SetInt("sh_completed", 1);
        if (start.Coins is { } coins) record.Coins = coins;
        if (!start.Upgraded) return;
        // The level to be played next counts too: with 4 won, items that unlock at 5 are included.
        // An item has several rows, and the highest level among the unlocked ones is saved.
        foreach (var item in UpgradeManager.GetUpgradeDatas(hotel.hotel_id)!.data.Where(r => r.unlockAt <= record.Level + 1)
            .GroupBy(r => r.id))
            record.upgrade.SaveModel(new() { id = item.Key, level = item.Max(r => r.level), claim_dv = 1 });
    }
}
