/*
 * Describes one stage: its levels, both ends included, and its gift.
 */
namespace EventTulip;

public sealed class StageData
{
    public int level_from, level_to;
    public int stage;
    public List<GameRewardItem> reward = [];
}
