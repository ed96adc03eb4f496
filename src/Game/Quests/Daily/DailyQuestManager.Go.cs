// Where the "Go" button of each daily quest leads.
public static partial class DailyQuestManager
{
    /// <summary>Null for the final quest.</summary>
    public static Action? GetActionById(int id) => id switch
    {
        IdQuestCoin or IdQuestWin or IdQuestBoost or IdQuestLike or IdQuestCheckOut => static () => GoTo.Play(GoTo.AnyHotel, null),
        IdQuestUpgrade => GoUpgrade,
        IdQuestAds => GoTo.WatchAds,
        IdQuestGem when GameUtils.IsUnlockAnyBoost() => static () => UIUtils.OpenShop(tab: SHOP_TAB.BOOST),
        IdQuestGem => static () => GoTo.Upgrade(GoTo.AnyHotel, null),
        _ => null,
    };

    /// <summary>To the newest hotel that has something left to upgrade.</summary>
    static void GoUpgrade()
    {
        var hotels = HotelDataManager.GetListMapData();
        var target = hotels.FindLast(map => HotelDataManager.IsUnLock(map.hotel_id) && !IsFullyUpgraded(map));
        if (target == null && hotels.Find(map => !HotelDataManager.IsUnLock(map.hotel_id)) is { } locked)
            GoTo.Refuse("DailyQuest/txt_unlock_hotel", new() { ["HOTEL_NAME"] = HotelUtils.GetHotelNameI18n(locked.hotel_id) });
        else GoTo.Upgrade(target?.hotel_id ?? GoTo.AnyHotel, DailyQuestController.Instance);
    }
}
