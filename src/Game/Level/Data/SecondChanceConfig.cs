namespace GamePlay;

/// <summary>What is offered when a level is about to be lost.</summary>
public sealed class SecondChanceConfig
{
    public UnlockData? unlockData;
    public int priceDefault = 20;

    /// <summary>More for each further offer in a level.</summary>
    public int priceAddNextTime = 20;
    public List<ModelSecondChancePack> dataPacks = [];
}
