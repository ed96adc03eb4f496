/*
 * Runs a shop in memory: Initialize keeps the listener and fills the product list, and
 * StartPurchase later answers that listener through the stage's mailbox. Initialize therefore has
 * to come before any purchase.
 */
namespace Lobbyhop.Host.Device;

/// <summary>Sells every product at one price and answers in the next frame, without asking anybody.</summary>
public sealed class HeadlessStore : IStore
{
    readonly List<StoreProduct> products = [];
    IStoreListener listener = null!;

    public decimal Price { get; set; } = 1.99m;
    public string Currency { get; set; } = "USD";

    /// <summary>While set, purchases fail for this reason.</summary>
    public PurchaseFailure? Failure { get; set; }
    public IReadOnlyList<StoreProduct> Products => products;

    public void Initialize(IReadOnlyList<ProductDefinition> definitions, IStoreListener storeListener)
    {
        listener = storeListener;
        products.AddRange(definitions.Select(Describe));
        Stage.Current.Mailbox.Post(listener.OnInitialized);
    }

    /// <summary>
    /// Always succeeds, so onFailed is never called.
    /// </summary>
    public void FetchProduct(ProductDefinition product, Action onFetched, Action<StoreFailure> onFailed)
    {
        products.Add(Describe(product));
        Stage.Current.Mailbox.Post(onFetched);
    }

    public void StartPurchase(string productId) => Stage.Current.Mailbox.Post(() =>
    {
        // Read when the answer runs, so a Failure set just after StartPurchase still counts.
        if (Failure is { } reason) listener.OnPurchaseFailed(productId, reason);
        else listener.ProcessPurchase(new(productId, Guid.NewGuid().ToString()));
    });

    public void Complete(Purchase purchase) { }

    /// <summary>
    /// Takes Price and Currency as they are now; a later change reaches only products added after
    /// it.
    /// </summary>
    StoreProduct Describe(ProductDefinition product) => new(product.Id, IsAvailable: true, Price, Currency);
}
