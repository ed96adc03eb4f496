/// <summary>A gem pack in the small offer.</summary>
public sealed class IAPSmallItem : IAPItem
{
    protected override Node TouchBlock => Node.GetAbove<IAPSmallController>()!.touchBlock;

    protected override void OnClickBtnBuy()
    {
        if (UIUtils.RequireInternet())
            IAPManager.Instance.BuyProduct(data.productId, Grant, null, data.price, "SMALL_IAP", "SMALL_IAP", Goods);
    }

    void Grant()
    {
        var report = ShopController.Report(TRACK_EVENT_NAME.BUY_IAP_SMALL, data.productId);
        UIUtils.CreatRewardBox(new() { rewards = data.rewards, onClaim = CheckShowRewardBuy2Get1 }, report);
        CheckAddPurchaseCount();
    }
}
