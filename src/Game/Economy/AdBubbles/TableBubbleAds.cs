/// <summary>What a bubble on the map may hold.</summary>
public sealed class TableBubbleAds
{
    public List<GameRewardItem> rewards = [];
}
