namespace EventEndless;

/// <summary>For the ranks from the first up to, but without, the last.</summary>
public sealed class RewardData
{
    public int rank_from, rank_to;
    public List<GameRewardItem> rewards = [];

    public bool Holds(int rank) => rank_from <= rank && rank < rank_to;
}
