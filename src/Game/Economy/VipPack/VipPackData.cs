/// <summary>A pack that pays a little every day.</summary>
public sealed class VipPackData
{
    public int id;
    public int total_claim;
    public int time_end;

    /// <summary>Seconds between two claims; -1: one a day.</summary>
    public int time_next_claim = -1;
    public List<GameRewardItem> instant_reward = [];
    public List<GameRewardItem> daily_reward = [];

    /// <summary>Only shown: what it is worth in the end.</summary>
    public List<GameRewardItem> total_reward = [];
    public string product_id = "";
    public int sale;
    public float price;
}
