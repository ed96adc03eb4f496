/// <summary>A gem pack in the small offer.</summary>
public sealed class IAPSmallItem : IAPItem
{
    /// <summary>
    /// Takes the block of the popup around it, so the cell works without an open shop but must lie
    /// below an IAPSmallController.
    /// </summary>
    protected override Node TouchBlock => Node.GetAbove<IAPSmallController>()!.touchBlock;

    protected override void Buy(Goods goods, Action onBought)
    {
        if (UIUtils.RequireInternet())
            IAPManager.Instance.BuyProduct(data.productId, Grant, null, data.price, "SMALL_IAP", "SMALL_IAP", goods);

        void Grant()
        {
            var report = ShopController.Report(TRACK_EVENT_NAME.BUY_IAP_SMALL, data.productId);
            UIUtils.CreatRewardBox(new() { rewards = goods.Rewards, onClaim = CheckShowRewardBuy2Get1 }, report);
            // Counts the purchase and may note a gift, which CheckShowRewardBuy2Get1 looks for
            // once the box is claimed.
            onBought();
        }
    }
}
