/// <summary>A pack of candies.</summary>
public sealed class IapPack
{
    /// <summary>
    /// A pack nobody has filled in has an empty reward list, not null.
    /// </summary>
    public int id;
    public string productId = "";
    public float price;
    public int candyAdded;
    public List<GameRewardItem> rewards = [];
}
