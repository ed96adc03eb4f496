/// <summary>The JSON holder of a list of rewards.</summary>
public sealed class GameRewards
{
    public List<GameRewardItem> rewards = [];
}
