/// <summary>One of the seven days.</summary>
public sealed class DailyBonusData
{
    public int id;
    public List<GameRewardItem> reward = [];
    public string icon = "";
}
