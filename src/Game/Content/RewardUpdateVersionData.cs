/// <summary>The thanks for playing that version.</summary>
public sealed class RewardUpdateVersionData
{
    public string version = "";
    public List<GameRewardItem> rewards = [];
}
