/*
 * Holds one offer: a text and the rewards granted with it.
 */
namespace GamePlay;

public sealed class RewardPackData
{
    public string contentReward = "";
    public List<GameRewardItem> rewards = [];
}
