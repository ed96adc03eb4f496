/*
 * Holds one slot's rewards in two lists, which the VIP pass panel adds up together.
 */
namespace EventWT;

public sealed class RewardStage
{
    public List<GameRewardItem> reward_free = [];
    public List<GameRewardItem> reward_buy = [];
}
