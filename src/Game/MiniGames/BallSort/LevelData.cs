namespace Pexwick.MiniGame.BallSort.Data;

/// <summary>A board as it starts.</summary>
public sealed class LevelData
{
    /// <summary>The number of tubes.</summary>
    public int numStack;

    /// <summary>The balls' colours, tube by tube from the bottom up. The tubes after the last ball are empty.</summary>
    public List<int> bubbleTypes = [];
}
