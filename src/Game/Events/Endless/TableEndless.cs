using EventEndless;

public sealed class TableEndless
{
    public EndlessType endlessType = EndlessType.RandomFix;
    public List<RewardData> reward_best = [];
    public List<RewardData> reward_total = [];

    /// <summary>Goals of one's own, by "type_" and the way of counting.</summary>
    public Dictionary<string, List<RewardMeData>> reward_me = [];
}
