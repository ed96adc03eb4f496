/// <summary>
/// Describes one pack; purchases are remembered by id, sold by product_id.
/// </summary>
public sealed class TulipPackData
{
    public int id;
    public int sale;
    public List<GameRewardItem> reward = [];
    public float product_price;
    public string product_id = "";
}
