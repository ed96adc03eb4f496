/// <summary>A bundle of the shop.</summary>
public sealed class BundleItemData
{
    public int id;

    /// <summary>For statistics; players read the term "Shop/bundle_" and the id.</summary>
    public string name = "";
    public string image = "";
    public List<GameRewardItem> rewards = [];
    public float price;

    /// <summary>1: most popular, 2: best value.</summary>
    public int item_type;
    public string productId = "";

    /// <summary>1: a booster bundle, listed once a booster is open.</summary>
    public int bundle_object;
    public int sprite_bg;
}
