using Lobbyhop.Host.Device;

/// <summary>Purchases. One that is paid is granted exactly once, wherever the program is killed.</summary>
public sealed partial class IAPManager
{
    /// <summary>Saved together with the goods, so that a purchase which the store delivers again is recognised.</summary>
    const string LastGrantedKey = "iap_last_granted";

    readonly List<IAPQueueItemData> listIAPQueue = [];

    /// <summary>Paid but not granted. Each waits for the map's chain, or for a request for its product if that comes first.</summary>
    readonly List<Purchase> heldPurchases = [];

    /// <param name="onSucess">Grants the goods and saves the offer's state, in this call. The screen may be gone by then.</param>
    /// <param name="onFail">Not called if the store is not ready.</param>
    /// <param name="price">In US dollars. Like the code and the name it is only for analytics and the player's total.</param>
    /// <param name="goods">What <paramref name="onSucess"/> grants, in case the game is killed before it runs.</param>
    public void BuyProduct(string productId, Action? onSucess, Action<PurchaseFailure>? onFail,
        float price, string productCode, string productName, Goods goods)
    {
        var request = new IAPQueueItemData(productId, productCode, productName, price, goods, onSucess, onFail);
        PurchaseReport.Click(request);
        if (productId == "" || goods.RefusesSale()) return;
        if (!IsInited)
        {
            UIUtils.FailedToPurchase();
            PurchaseReport.Failure(request, PurchaseFailure.Unknown);
            return;
        }
        GameAnalytics.SetAllUserProperty("LAST_IAP_BUYING", productName);
        if (!Store.Products.Any(product => product.Id == productId && product.IsAvailable))
        {
            UIUtils.FailedToPurchase();
            Fail(request, PurchaseFailure.ProductUnavailable);
            return;
        }
        UIUtils.ShowLoadIndicator();
        listIAPQueue.Add(request);
        SaveOrder(request);
        if (TakeFirst(heldPurchases, IsForRequest) is { } paid) Stage.Mailbox.Post(() => ProcessPurchase(paid));
        else Store.StartPurchase(productId);

        bool IsForRequest(Purchase held) => held.ProductId == productId && ReadOrder(held.TransactionId)?.IsOwn != false;
    }

    public void ProcessPurchase(Purchase purchase)
    {
        if (Stage.Preferences.Device.GetString(LastGrantedKey) == purchase.TransactionId)
        {
            Store.Complete(purchase);
            return;
        }
        if (TakeRequest(purchase.ProductId) is not { } request) Hold(purchase);
        else if (request.goods.CanDeliverNow()) Settle(request, purchase);
        else HoldUntilOfUse(purchase);
    }

    /// <summary>The round has ended while the store was asking the player.</summary>
    void HoldUntilOfUse(Purchase purchase)
    {
        Hold(purchase);
        UIUtils.HideLoadIndicator();
        UIUtils.Notice("Shop/purchase_waits");
    }

    /// <summary>Grants, counts and completes the purchase. False if the grant has failed; the purchase is held then.</summary>
    bool Settle(IAPQueueItemData request, Purchase purchase)
    {
        if (!TryGrant(request))
        {
            Hold(purchase);
            return false;
        }
        Stage.Guard(this, _ => Count(request, purchase));
        Stage.Preferences.Device.SetString(LastGrantedKey, purchase.TransactionId);
        Stage.Preferences.Device.Delete(OrderKey + purchase.TransactionId);
        Stage.Preferences.Save();
        Store.Complete(purchase);
        return true;
    }

    public void OnPurchaseFailed(string productId, PurchaseFailure reason)
    {
        if (reason == PurchaseFailure.UserCancelled) UIUtils.FailedToPurchase();
        UIUtils.HideLoadIndicator();
        if (TakeRequest(productId) is { } request) Fail(request, reason);
    }

    /// <summary>The request stays queued until the store confirms or fails it.</summary>
    public void OnDeferred(string productId) => Log.Info("Purchase deferred: " + productId);

    static bool TryGrant(IAPQueueItemData request)
    {
        UIUtils.HideLoadIndicator();
        try
        {
            request.onSuccess?.Invoke();
            return true;
        }
        catch (Exception e)
        {
            Log.Error(e, request.productId);
            return false;
        }
    }

    void Count(IAPQueueItemData request, Purchase purchase)
    {
        if (!CheatManager.IsEnableCheat()) PurchaseReport.Success(request, purchase, GetIAPData(request.productId));
        var currency = DataManager.Get().currency;
        currency.TotalBuyIAP++;
        currency.TotalMoneySpent += request.productPrice;
        GameAnalytics.SetAllUserProperty("TOTAL_IAP", currency.TotalBuyIAP.ToString());
        GameAnalytics.SetAnalyticsProperty("TOTAL_MONEY_SPENT", currency.TotalMoneySpent.ToString());
        AchievementManager.CountPurchase();
    }

    static void Fail(IAPQueueItemData request, PurchaseFailure reason)
    {
        request.onFail?.Invoke(reason);
        PurchaseReport.Failure(request, reason);
    }

    IAPQueueItemData? TakeRequest(string productId) => TakeFirst(listIAPQueue, request => request.productId == productId);

    static T? TakeFirst<T>(List<T> list, Predicate<T> match) where T : class
    {
        var first = list.Find(match);
        if (first != null) list.Remove(first);
        return first;
    }
}
