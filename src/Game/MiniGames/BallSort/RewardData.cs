namespace Pexwick.MiniGame.BallSort.Data;

/// <summary>A reward stage as this game's file writes it.</summary>
public sealed class RewardData
{
    public int id;
    public int point_min;
    public List<GameRewardItem> reward = [];

    public MiniGameStage ToStage() => new() { goal_score = point_min, rewards = reward };
}
