/// <summary>
/// Plain fields without logic; key_name starts as empty text, not null.
/// </summary>
public sealed class ShopMiniGameModel
{
    public int type;
    public int number;
    public int cost;
    public string key_name = "";
}
