/// <summary>
/// Holds the two VIP packs and the condition that unlocks them.
/// </summary>
public sealed class TableVipPack
{
    public UnlockData unlock_at = new();
    public VipPackData vipPack1 = new();
    public VipPackData vipPack2 = new();

    /// <summary>
    /// Does not check the id: whatever is not the first pack's gives the second.
    /// </summary>
    public VipPackData GetPack(int id) => id == vipPack1.id ? vipPack1 : vipPack2;
}
