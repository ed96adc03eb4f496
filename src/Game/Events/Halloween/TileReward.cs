/*
 * Pairs a tile id with rewards; a flip grants the first.
 */
namespace EventHalloween;

public sealed class TileReward
{
    public int tileId;
    public List<GameRewardItem> reward = [];
}
