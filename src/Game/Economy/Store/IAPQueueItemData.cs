using Lobbyhop.Host.Device;

/// <summary>A purchase that was asked for and that the store has not answered yet.</summary>
/// <param name="productPrice">In US dollars, for analytics and the player's total.</param>
sealed record IAPQueueItemData(string productId, string productCode, string productName, float productPrice, Goods goods,
    Action? onSuccess, Action<PurchaseFailure>? onFail);
