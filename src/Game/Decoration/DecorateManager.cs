namespace Decorate;

/// <summary>What the rest of the game asks of the decorated rooms.</summary>
public sealed class DecorateManager : SingletonOnce<DecorateManager>
{
    static readonly PerStage<(bool AddCard, bool Full)> cached = new(static () => default);

    /// <summary>A won level gave cards that the map has not yet shown.</summary>
    public static ref bool cacheAddCard => ref cached.Value.AddCard;

    /// <summary>Every stage is finished.</summary>
    public static ref bool cacheDecorateFull => ref cached.Value.Full;
}
