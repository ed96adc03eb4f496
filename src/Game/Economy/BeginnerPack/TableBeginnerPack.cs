/// <summary>
/// Settings of the beginner pack, with sale in percent and count_down in seconds.
/// </summary>
public sealed class TableBeginnerPack
{
    public int sale = 50;
    public string product_id = "";
    public List<GameRewardItem> reward = [];
    public float price;
    public UnlockData unlock_at = new();
    public int count_down;
}
