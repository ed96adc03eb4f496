using GamePlay;

public static partial class GameUtils
{
    /// <summary>A mail sets the player's progress in hotels. The newest hotel that is here becomes the current one.</summary>
    public static void SaveForceHotelData(List<HotelEmailData>? list)
    {
        if (list is not { Count: > 0 }) return;
        foreach (var entry in list) SaveForceHotelData(entry);
        if (list.Exists(e => e.unlock_state != -1)) AchievementManager.ForceSetAchievement();
        DataManager.Get().ResetDictDataHotel();

        GamePlayManager.currentHotel = HotelDataManager.GetNewestMapDataCanPlay().hotel_id;
        GamePlayManager.Instance?.CleanEveryThing();
        GamePlayDataManager.Instance.ParseLevelData();
        TutorialMapManager.Instance.OnForceSetData();
        GameEventManager.Instance.SetChooseData();
        EventManager.Fire(new OnMapChangeEvent { hotelId = GamePlayManager.currentHotel });
    }

    static void SaveForceHotelData(HotelEmailData entry)
    {
        var record = DataManager.Get().GetDataHotel(entry.id);
        if (entry.unlock_state != -1) record.UnLock = entry.unlock_state;
        if (entry.coin >= 0) record.Coins = entry.coin;
        if (entry.level >= 0) record.Level = entry.level;
        if (entry.unlock_state != 1) return;

        // What the player would have been shown on the way here counts as seen.
        record.SetInt("reward_unlock", 1);
        if (HotelDataManager.GetMapDataById(entry.id) is not { } row || entry.level < row.total_level) return;
        record.SetInt("sh_completed", 1);
        if (entry.id != 1) return;
        foreach (string seen in new[] { "mcomplete_hotel2", "mcomplete_hotel", "open_map2" }) DataManager.Get().tutorial.SetInt(seen, 1);
    }
}
