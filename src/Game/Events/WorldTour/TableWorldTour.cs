using EventWT;

public sealed class TableWorldTour
{
    public int maxLevel = 6;
    public string productId = "";
    public int price;
    public int sale;
    public Dictionary<int, RewardStage> reward_data = [];

    /// <summary>The levels that may be drawn, by "hotel" and its id.</summary>
    public Dictionary<string, List<int>> dicLevelData = [];
}
