/// <summary>A pack of gems, or of things for the mini-games.</summary>
public sealed class IAPItemData
{
    public int id;
    public string image = "";
    public string image_small = "";

    /// <summary>1: for the mini-games.</summary>
    public int item_type;
    public List<GameRewardItem> rewards = [];
    public string productId = "";
    public float price;
    public string name = "IAP_NAME";
}
