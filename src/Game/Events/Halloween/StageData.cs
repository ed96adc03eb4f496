namespace EventHalloween;

/// <summary>A board of tiles, with pumpkins under some of them.</summary>
public sealed class StageData
{
    public int stageId;

    /// <summary>Rows of the grid.</summary>
    public int numRow;
    public int numTile;

    /// <summary>Tile 1 is the first, and so on.</summary>
    public List<TileReward> tileReward = [];
    public int pumpkinRequired;

    /// <summary>Candies to turn a tile.</summary>
    public int candyRequired;
    public List<GameRewardItem> pumpkinReward = [];
}
