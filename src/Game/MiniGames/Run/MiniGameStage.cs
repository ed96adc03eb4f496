/// <summary>What a run gives that ends with at least this score.</summary>
public sealed class MiniGameStage
{
    public int goal_score;
    public List<GameRewardItem> rewards = [];
}
