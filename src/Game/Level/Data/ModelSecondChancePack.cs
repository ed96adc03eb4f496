namespace GamePlay;

/// <summary>The offers for some reasons of losing.</summary>
public sealed class ModelSecondChancePack
{
    public List<int> reasonLoses = [];

    /// <summary>One for each time it is offered in a level; the last one repeats.</summary>
    public List<RewardPackData> rewardDatas = [];
}
