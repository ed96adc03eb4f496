/// <summary>A kind of booster and its two prices in gems: during a level and in the shop.</summary>
public sealed class BoostData
{
    public int type;
    public string name = "";
    public string des = "";
    public int unlockAtLvl;
    public int regionId;
    public int hotelId;
    public string img = "";
    public string img_quantity = "";
    public int cost;
    public int quantity;
    public int cost_shop;
    public int quantity_shop;
}
