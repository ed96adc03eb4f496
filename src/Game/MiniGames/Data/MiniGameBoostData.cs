/// <summary>
/// Holds one row of the booster table, whose type is a BoostType stored as a number.
/// </summary>
public sealed class MiniGameBoostData
{
    public int type;
    public string name = "";
    public string des = "";
    public string img = "";
    public int cost;
    public int quantity;
    public int quantity_ads = 1;
}
