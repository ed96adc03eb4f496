using Newtonsoft.Json;

/// <summary>An achievement of several steps.</summary>
public sealed class AchievementData
{
    public int id;
    public int hotelId = -1;
    public string prefix_multi = "";

    /// <summary>A rising total for each step.</summary>
    public List<int> goals = [];
    public List<GameRewardItem> rewards = [];
    public int type;

    /// <summary>Items of the hotel that have to reach a step's level.</summary>
    public int maxItemUpgrade = 7;
    public List<string> triggerFood = [];
    public int go_action_type;
    public List<GoButtonActionData> go_action_data = [];

    /// <summary>How near the next step is; the list is ordered by it.</summary>
    [JsonIgnore] public float percentDone;
}
