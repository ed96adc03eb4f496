namespace Decorate;

/// <summary>A gift on a stage's bar.</summary>
public sealed class ItemGiftData
{
    /// <summary>Cards spent over all stages.</summary>
    public int score_require;
    public List<GameRewardItem> rewards = [];
}
