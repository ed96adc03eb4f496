public sealed class TableVipPack
{
    public UnlockData unlock_at = new();
    public VipPackData vipPack1 = new();
    public VipPackData vipPack2 = new();
}
