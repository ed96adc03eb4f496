namespace Pexwick.MiniGame.BallSort.Data;

/// <summary>The difficulties that a run's boards from one number to another may get.</summary>
public sealed class UserLevel
{
    public int level_from, level_to;
    public List<string> level_difficulty = [];
}
