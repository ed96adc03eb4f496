using Lobbyhop.Host.Device;

/// <summary>Purchases that were paid but could not be granted at once, mostly because the game was killed.</summary>
public sealed partial class IAPManager
{
    /// <summary>
    /// Followed by a product's id: the latest request for it, which means nothing without a paid purchase. Followed by a transaction's
    /// id: the request that a held purchase belongs to.
    /// </summary>
    const string OrderKey = "iap_order_";

    /// <param name="Account">0 while the save that it is meant for is here.</param>
    sealed record Order(string ProductCode, string ProductName, float Price, Goods Goods, int Account = 0)
    {
        public bool IsOwn => Account == 0 || Account == DataLoginUtils.SyncUserId;
    }

    /// <summary>A step of the map's chain: it grants what was paid for, even if the offer has ended since.</summary>
    public Action CanAutoDeliverInterrupted(Action? next) => () =>
    {
        if (TakeFirst(heldPurchases, IsDue) is not { } paid)
        {
            next?.Invoke();
            return;
        }
        var (code, name, price, goods, _) = ReadOrder(paid.TransactionId)!;
        var request = new IAPQueueItemData(paid.ProductId, code, name, price, goods, () => Deliver(paid, goods, next), null);
        if (!Settle(request, paid)) next?.Invoke();
    };

    bool IsDue(Purchase held) => ReadOrder(held.TransactionId) is { IsOwn: true } order && order.Goods.CanDeliverNow();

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
        SaveOrder(request.productId, new(request.productCode, request.productName, request.productPrice, request.goods));
        Stage.Preferences.Save();
    }

    void SaveOrder(string id, Order order) => Stage.Preferences.Device.SetString(OrderKey + id, JsonUtils.SerializeObject(order));

    Order? ReadOrder(string id) => JsonUtils.ReadOrLog<Order>(Stage.Preferences.Device.GetString(OrderKey + id), "The saved order");

    /// <summary>Keeps it for later. The next request for the product must not replace its order.</summary>
    void Hold(Purchase purchase)
    {
        string id = purchase.TransactionId;
        if (ReadOrder(id) == null && ReadOrder(purchase.ProductId) is { } order) SaveOrder(id, order);
        heldPurchases.Add(purchase);
    }

    /// <summary>That account's save gives way to another one. What is paid, or is just being paid, waits for its return.</summary>
    public void LeavePurchases(int account)
    {
        var ids = heldPurchases.Select(static held => held.TransactionId).Concat(listIAPQueue.Select(static request => request.productId));
        foreach (string id in ids)
            if (ReadOrder(id) is { Account: 0 } order) SaveOrder(id, order with { Account = account });
        listIAPQueue.Clear();
    }
}
