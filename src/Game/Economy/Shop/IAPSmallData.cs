/// <summary>Which two packs are offered to a player who lacks some gems: the last band that fits.</summary>
public sealed class IAPSmallData
{
    /// <summary>-1: the lowest band.</summary>
    public int type;
    public int check_pack1, check_pack2;
    public int show_pack1, show_pack2;
}
