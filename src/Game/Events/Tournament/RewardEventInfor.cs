namespace EventHT;

/// <summary>The reward of the positions from the first to the last, both included.</summary>
public sealed class RewardEventInfor
{
    public int rank_from, rank_to;

    /// <summary>Which reward box is shown, from 1.</summary>
    public int group_rank;

    /// <summary>As JSON.</summary>
    public string reward_gift = "";

    public bool Holds(int position) => rank_from <= position && position <= rank_to;
    public List<GameRewardItem> GetReward() => GameUtils.GetRewardFromServer(reward_gift);
}
