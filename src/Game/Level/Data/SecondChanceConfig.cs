namespace GamePlay;

/// <summary>What is offered when a level is about to be lost.</summary>
public sealed class SecondChanceConfig
{
    public UnlockData? unlockData;
    public int priceDefault = 20;

    /// <summary>More for each further offer in a level.</summary>
    public int priceAddNextTime = 20;
    public List<ModelSecondChancePack> dataPacks = [];

    /// <summary>For endless runs, which have no clock.</summary>
    public List<RewardPackData> OffersWithoutTime() => dataPacks.SelectMany(static pack => pack.rewardDatas)
        .Where(static offer => offer.rewards.All(static reward => reward.type != RewardType.NMT)).ToList();
}
