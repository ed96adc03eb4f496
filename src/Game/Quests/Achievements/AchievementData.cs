using Newtonsoft.Json;

/// <summary>An achievement of several steps.</summary>
public sealed class AchievementData
{
    public int id;
    public int hotelId = -1;
    public string prefix_multi = "";

    /// <summary>For each step: a rising total; for the win streak an amount, and for upgrades an item level.</summary>
    public List<int> goals = [];
    public List<GameRewardItem> rewards = [];
    public AchievementType type;

    /// <summary>Items of the hotel that have to reach a step's level.</summary>
    public int maxItemUpgrade = 7;
    public List<string> triggerFood = [];
    public GoButtonAction go_action_type;
    public List<GoButtonActionData> go_action_data = [];

    /// <summary>How near the next step is; the list is ordered by it.</summary>
    [JsonIgnore] public float percentDone;

    [JsonIgnore] public string TitleTerm => $"Achievement/{prefix_multi}title_achi{id}";
    [JsonIgnore] public string ContentTerm => $"Achievement/{prefix_multi}content_achi{id}";

    /// <param name="step">Past the last one, the texts keep the last goal.</param>
    public Dictionary<string, string> GetTextParams(int step)
    {
        bool last = step >= goals.Count - 1;
        return new()
        {
            ["HOTEL_NAME"] = hotelId == -1 ? "" : I18nExtension.GetTextI18n($"{prefix_multi}hotel{hotelId}"),
            ["GOAL"] = last && type == AchievementType.CountUpgrade
                ? I18nExtension.GetTextI18n("Achievement/max") : $"{goals[last ? ^1 : step]}",
        };
    }
}
