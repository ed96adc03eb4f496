namespace Lobbyhop.Host.Device;

/// <summary>Receives the answers of an <see cref="IStore"/>.</summary>
public interface IStoreListener
{
    void OnInitialized();
    void OnInitializeFailed(StoreFailure reason);

    /// <summary>The purchase is paid. It is delivered again at every start until <see cref="IStore.Complete"/> is called.</summary>
    void ProcessPurchase(Purchase purchase);
    void OnPurchaseFailed(string productId, PurchaseFailure reason);

    /// <summary>The purchase waits for somebody's approval, such as a parent's. It is confirmed or fails later.</summary>
    void OnDeferred(string productId);
}
