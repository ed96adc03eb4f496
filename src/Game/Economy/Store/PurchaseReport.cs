/*
 * Turns the stages of a purchase into analytics events: the click, the failure, and the success,
 * which also goes to attribution. Click and Failure start from the fields that Product builds;
 * Success builds its own set, because it adds the store's local price and the player's totals.
 * Those totals are only read here, so the caller has to raise them afterwards.
 */
using Lobbyhop.Host.Device;

/// <summary>What analytics and attribution hear of a purchase.</summary>
static class PurchaseReport
{
    /// <summary>A player's first purchases each have an event of their own.</summary>
    const int NumberedPurchases = 5;

    public static void Click(IAPQueueItemData request) =>
        GameAnalytics.TrackEvent("BUY_IAP_CLICK", new(Product(request)) { ["price"] = request.productPrice });

    public static void Failure(IAPQueueItemData request, PurchaseFailure reason) =>
        GameAnalytics.TrackEvent("BUY_IAP_FAILED", new(Product(request)) { ["price"] = request.productPrice, ["reason"] = reason });

    /// <summary>Call it before the purchase is counted: the totals are those before it.</summary>
    public static void Success(IAPQueueItemData request, Purchase purchase, IAPData paid)
    {
        var currency = DataManager.Get().currency;
        // The local price goes out in hundredths, with any smaller fraction cut off rather than
        // rounded.
        var sale = new Dictionary<string, object>
        {
            ["product_code"] = request.productCode,
            ["product_name"] = request.productName,
            ["local_price"] = (int)(paid.localizedPrice * 100),
            ["currency"] = paid.isoCurrencyCode,
            ["total_spent"] = currency.TotalMoneySpent,
            ["total_iap"] = currency.TotalBuyIAP,
        };
        AttributionController.TrackPurchase(request.productId, request.productPrice, purchase.TransactionId);
        // Sends a copy, so the product id and price added here do not end up in the event below,
        // which sends the same dictionary.
        GameAnalytics.TrackEvent("BUY_IAP_SUCCESS",
            new(sale) { ["product_id"] = request.productId, ["product_price"] = request.productPrice });
        // The count does not include this purchase yet: the first one sends TOTAL_IAP_0, the fifth
        // TOTAL_IAP_4, and later ones nothing.
        if (currency.TotalBuyIAP < NumberedPurchases) GameAnalytics.TrackEvent("TOTAL_IAP_" + currency.TotalBuyIAP, sale);
    }

    static Dictionary<string, object> Product(IAPQueueItemData request) => new()
    {
        ["product_id"] = request.productId,
        ["product_code"] = request.productCode,
        ["product_name"] = request.productName,
    };
}
