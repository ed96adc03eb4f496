namespace Lobbyhop.Host.Device;

/// <summary>Sells products for money. Every answer comes in a later frame, on the game's thread.</summary>
public interface IStore
{
    /// <summary>The products that were registered or fetched, in that order.</summary>
    IReadOnlyList<StoreProduct> Products { get; }

    /// <summary>Once it is ready, the store delivers again every purchase that was never completed.</summary>
    void Initialize(IReadOnlyList<ProductDefinition> products, IStoreListener listener);

    void FetchProduct(ProductDefinition product, Action onFetched, Action<StoreFailure> onFailed);
    void StartPurchase(string productId);

    /// <summary>The player has the goods, so the store may forget the purchase.</summary>
    void Complete(Purchase purchase);
}
