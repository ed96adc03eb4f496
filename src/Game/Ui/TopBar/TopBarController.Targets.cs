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
    public Vector2 GetGemPos() => gemRoot.IconPosition;
    public Vector2 GetAllBoostPos() => allBoostRoot.IconPosition;
    public Vector2 GetCardDecoPos() => cardDecoRoot.Node.WorldPosition;
    public Vector2 GetRubyPos() => rubyRoot.IconPosition;
    public Vector2 GetCandyPos() => candyRoot.IconPosition;

    public void ZoomCoinTopbar() => coinRoot.Pulse();
    public void ZoomGemTopbar() => gemRoot.Pulse();
    public void ZoomAllBoostTopbar() => allBoostRoot.Pulse();
    public void ZoomCardDecoTopbar() => cardDecoRoot.Pulse();
    public void ZoomRubyTopbar() => rubyRoot.Pulse();
    public void ZoomCandyTopbar() => candyRoot.Pulse();
    public void ZoomStoneTopbar() => stoneRoot.Pulse();
}
