using Newtonsoft.Json;

public sealed class DailyQuestModel
{
    public int id;
    public List<GameRewardItem> rewards = [];
    public int goal;

    /// <summary>How near it is to its goal; the list is ordered by it.</summary>
    [JsonIgnore] public float percentDone;
}
