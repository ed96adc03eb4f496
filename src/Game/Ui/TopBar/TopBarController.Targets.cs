/// <summary>Where rewards fly to, and what happens there when they land.</summary>
public sealed partial class TopBarController
{
    /// <summary>Kinds without a number of their own go to the boosters.</summary>
    public TopBarCounter CounterOf(RewardType type) => type switch
    {
        RewardType.Coin => coinRoot,
        RewardType.Gem => gemRoot,
        RewardType.RUBY => rubyRoot,
        RewardType.MINI_GAME_STONE => stoneRoot,
        RewardType.Candy => candyRoot,
        _ => allBoostRoot,
    };

    public Vector2 GetPosCoin() => coinRoot.IconPosition;
    public Vector2 GetCardDecoPos() => cardDecoRoot.Node.WorldPosition;

    public void ZoomCoinTopbar() => coinRoot.Pulse();
    public void ZoomCardDecoTopbar() => cardDecoRoot.Pulse();
}
