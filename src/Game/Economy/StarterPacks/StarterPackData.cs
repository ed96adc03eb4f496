/// <summary>A starter offer in one hotel.</summary>
public sealed class StarterPackData
{
    public int hotelId;
    public string productId = "";
    public float price;
    public int sale;
    public string pack_name = "";
    public List<GameRewardItem> rewards = [];
}
