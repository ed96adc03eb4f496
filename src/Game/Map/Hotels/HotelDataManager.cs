/// <summary>What map, levels, upgrades and events ask about the hotels. Their order is that of the table.</summary>
public static class HotelDataManager
{
    /// <summary>Levels of a hotel that the table does not know.</summary>
    const int UnknownTotal = 40;

    public static List<MapData> GetListMapData() => TableManager.Instance.tableMap.datas;

    public static MapData? GetMapDataById(int hotelId) => GetListMapData().Find(m => m.hotel_id == hotelId);
    public static int GetTotalLevel(int hotelId) => GetMapDataById(hotelId)?.total_level ?? UnknownTotal;
    public static int GetHotelOrder(int hotelId) => GetListMapData().FindIndex(m => m.hotel_id == hotelId);

    /// <summary>The first hotel has itself before it.</summary>
    public static MapData? FindPrevMapData(int hotelId) => Beside(hotelId, -1);

    /// <summary>The last hotel has itself after it.</summary>
    public static MapData? FindNextMapData(int hotelId) => Beside(hotelId, 1);

    static MapData? Beside(int hotelId, int step)
    {
        int order = GetHotelOrder(hotelId);
        return order < 0 ? null : GetListMapData()[Math.Clamp(order + step, 0, GetListMapData().Count - 1)];
    }

    /// <summary>The last but one.</summary>
    public static bool IsPrevNewHotel(int hotelId) => GetListMapData() is { Count: >= 2 } all && all[^2].hotel_id == hotelId;

    public static int GetNewestUnlockedHotelId() =>
        GetListMapData().FindLast(m => Record(m.hotel_id).UnLock == 1)?.hotel_id ?? 1;

    /// <summary>The newest one that is unlocked and whose package is here; else hotel 1, which comes with the game.</summary>
    public static MapData GetNewestMapDataCanPlay() =>
        GetListMapData().FindLast(m => Record(m.hotel_id).UnLock == 1 && GamePlay.APIManager.CheckHotelIsDownloaded(m.hotel_id))
        ?? GetMapDataById(1) ?? new MapData { hotel_id = 1, region_id = 1 };

    /// <summary>Hotel 1 always is, whatever its record says.</summary>
    public static bool IsUnLock(int hotelId) => hotelId == 1 || Record(hotelId).UnLock == 1;

    public static void SetUnlockHotel1()
    {
        if (Record(1).UnLock == 0) Record(1).UnLock = 1;
    }

    /// <summary>Unlocked, and its package is here or not needed.</summary>
    public static bool CanPlayNow(int hotelId) =>
        Record(hotelId).UnLock != 0 && (!BundleGamePlayManager.NeedDownload(hotelId) || BundleGamePlayManager.IsDownloaded(hotelId));

    /// <summary>Schedules a reminder for when the newest hotel's coins are ready to be claimed.</summary>
    public static void CheckNotificationClaimCoin()
    {
        const string Term = "notification_claim_coin";
        string readyAt = Record(GetNewestUnlockedHotelId()).TimeReward;
        if (readyAt != "" && DateTimeUtils.Parse(readyAt) == null) return;
        int seconds = Math.Max(0, DateTimeUtils.SecondsUntil(readyAt, Stage.Current.Clock.DeviceNow));
        string template = TableManager.Instance.tableGlobal.localPushTemplate.Trim();
        string content = readyAt != "" && template == "" ? Term : Term + "_content";
        LocalNotificationManager.SendNotification(seconds, I18nExtension.GetTextI18n(content),
            LocalNotificationManager.CLAIM_COIN_HOTEL_ID, I18nExtension.GetTextI18n(Term + "_title"), "layout_noti_hotel_claim" + template);
    }

    public static bool IsCompleteAllLevel(MapData? row) => row != null && Record(row.hotel_id).Level >= row.total_level;

    static DataHotel Record(int hotelId) => DataManager.Get().GetDataHotel(hotelId);
}
