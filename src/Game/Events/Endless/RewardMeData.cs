/*
 * Pairs a total score to reach with the rewards that claiming it pays.
 */
namespace EventEndless;

public sealed class RewardMeData
{
    public int goal;
    public List<GameRewardItem> rewards = [];
}
