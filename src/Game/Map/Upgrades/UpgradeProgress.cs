/// <summary>How far one item of a hotel is: the level that was bought last, its neighbours, and what can be done now.</summary>
public sealed class UpgradeProgress(int hotelId, UpgradeConfig config, int itemId)
{
    readonly List<UpgradeData> rows = [.. config.data.Where(r => r.id == itemId).OrderBy(r => r.level)];

    public int HotelId => hotelId;
    public int ItemId => itemId;
    UpgradeModel Saved => DataManager.Get().GetDataUpgrade(hotelId).GetModel(itemId);

    /// <summary>A saved level that the hotel does not have counts as its highest.</summary>
    public UpgradeData Current => rows.Find(r => r.level == Saved.level) ?? Max;
    public UpgradeData Max => rows[^1];
    public UpgradeData Next => rows.Find(r => r.level > Current.level) ?? Current;
    public UpgradeData Previous => rows.FindLast(r => r.level < Current.level) ?? Current;
    public IReadOnlyList<UpgradeData> Rows => rows;

    public Upgrade_State GetUpgradeStateEnum()
    {
        if (DataManager.Get().GetHotelLevel(hotelId) < Current.unlockAt - 1) return Upgrade_State.Lock;
        if (Saved.claim_dv == 0 && UpgradeUtils.GetDelivery(Saved) > Stage.Current.Clock.DeviceNow) return Upgrade_State.Count_Down;
        return Current == Next ? Upgrade_State.Full : Upgrade_State.Available;
    }

    /// <summary>What to buy first: of everything for sale, the row with the lowest mark.</summary>
    public static UpgradeData? FindRecommendData(int hotelId, UpgradeConfig config)
    {
        int completed = DataManager.Get().GetHotelLevel(hotelId);
        var record = DataManager.Get().GetDataUpgrade(hotelId);
        return config.data.Where(r => !r.IsHidden && r.recommend != 0 && r.unlockAt - 1 <= completed
            && r.level > record.GetModel(r.id).level)
            .MinBy(r => r.recommend);
    }
}
