public sealed partial class BoostManager
{
    /// <summary>The booster's level has been reached in its hotel, which must be unlocked by name, hotel 1 too.</summary>
    public static bool IsUnLock(BoostType type)
    {
        if (TableManager.Instance.tableBooster.datas.Find(b => b.type == (int)type) is not { } row) return false;
        var hotel = DataManager.Get().GetDataHotel(row.hotelId);
        return hotel.UnLock == 1 && hotel.Level >= row.unlockAtLvl - 1;
    }
}
