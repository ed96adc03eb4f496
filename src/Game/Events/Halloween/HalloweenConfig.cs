/*
 * Holds the event's tables; stages and packs are looked up by list position.
 */
namespace EventHalloween;

/// <summary>The candy board.</summary>
public sealed class HalloweenConfig
{
    public List<CandyPerLevel> candyPerLvl = [];
    public List<StageData> stages = [];
    public List<FoodIgnoreCandy> foodIgnoreCandy = [];
    public List<IapPack> iapPacks = [];
}
