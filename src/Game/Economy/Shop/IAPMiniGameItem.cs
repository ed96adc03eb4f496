using Lobbyhop.Host.Drawing;

/// <summary>The cell of a pack for the mini-games.</summary>
public sealed class IAPMiniGameItem : IAPItem
{
    public Image imgSmall = null!;

    /// <summary>What the pack holds besides its first reward.</summary>
    public RewardList extras = null!;

    protected override bool JoinsBuy2Get1 => false;

    public override void Init(IAPItemData row)
    {
        base.Init(row);
        imgSmall.Sprite = CommonResources.GetSpriteCommonAtlas(data.image_small);
        extras.Show(data.rewards[1..]);
    }

    protected override void Buy(Goods goods, Action onBought) =>
        ShopController.Instance!.BuyProductMiniGame(data, ShopController.Report(TRACK_EVENT_NAME.BUY_MINI_GAME_PACK, data.productId));
}
