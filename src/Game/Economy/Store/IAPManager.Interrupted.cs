using Lobbyhop.Host.Device;

/// <summary>Purchases that were paid in a run which ended before it could grant them.</summary>
public sealed partial class IAPManager
{
    /// <summary>Followed by a product's id: the latest request for it. Without a paid purchase it means nothing.</summary>
    const string OrderKey = "iap_order_";

    sealed record Order(string ProductCode, string ProductName, float Price, Goods Goods);

    /// <summary>A step of the map's chain: it grants what was paid for, even if the offer has ended since.</summary>
    public Action CanAutoDeliverInterrupted(Action? next) => () =>
    {
        if (TakeFirst(heldPurchases, held => ReadOrder(held)?.Goods.CanDeliverNow() == true) is not { } paid)
        {
            next?.Invoke();
            return;
        }
        var (code, name, price, goods) = ReadOrder(paid)!;
        var request = new IAPQueueItemData(paid.ProductId, code, name, price, goods, () => Deliver(paid, goods, next), null);
        if (!Settle(request, paid)) next?.Invoke();
    };

    void Deliver(Purchase paid, Goods goods, Action? next)
    {
        var rewards = goods.RecordSale();
        UIMap.Instance?.RefreshButtonOnMap();
        var deliverRest = CanAutoDeliverInterrupted(next);
        // The chain must not go on before this purchase is saved and completed.
        if (rewards.Count == 0) this.InvokeSafe(deliverRest, 0);
        else UIUtils.CreatRewardBox(
            new() { rewards = rewards, headerText1 = I18nExtension.GetTextI18n("Shop/late_purchase"), onClaim = deliverRest },
            ShopController.Report(TRACK_EVENT_NAME.BUY_IAP_INTERRUPTED, paid.ProductId));
    }

    /// <summary>The order is on disk before the store can charge for it.</summary>
    void SaveOrder(IAPQueueItemData request)
    {
        var order = new Order(request.productCode, request.productName, request.productPrice, request.goods);
        Stage.Preferences.Device.SetString(OrderKey + request.productId, JsonUtils.SerializeObject(order));
        Stage.Preferences.Save();
    }

    Order? ReadOrder(Purchase purchase) =>
        JsonUtils.ReadOrLog<Order>(Stage.Preferences.Device.GetString(OrderKey + purchase.ProductId), "The saved order");
}
