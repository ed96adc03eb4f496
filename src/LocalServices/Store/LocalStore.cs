/*
 * Plays the part of a real store for the game. Initialize must come first: it loads the catalogue,
 * lists the products and hands over purchases left open earlier. StartPurchase shows a sheet,
 * whose buttons lead to Charge, Fail or, when approval is needed, the deferred queue. Results
 * reach the listener through the stage's mailbox, not from within the call that caused them.
 */
using Lobbyhop.Host;
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;
using Newtonsoft.Json;

namespace Lobbyhop.LocalServices;

/// <summary>A store that charges nothing. It asks on a sheet, and keeps each purchase on disk until the game has completed it.</summary>
/// <param name="translate">Turns the term of a product's title into the player's language.</param>
public sealed class LocalStore(Func<string, string> translate) : IStore
{
    const string OpenPurchasesKey = "store_open_purchases";

    readonly List<StoreProduct> products = [];
    /// <summary>
    /// Product ids of confirmed purchases that await approval, oldest first. They are held in
    /// memory only, unlike open purchases.
    /// </summary>
    readonly Queue<string> deferred = [];
    /// <summary>
    /// Null until Initialize has found the product file; purchases and fetches depend on it.
    /// </summary>
    Catalogue catalogue = null!;
    IStoreListener listener = null!;
    Node? sheet;

    public IReadOnlyList<StoreProduct> Products => products;

    /// <summary>The next purchase that the player confirms fails for this reason.</summary>
    public PurchaseFailure? NextFailure { get; set; }

    /// <summary>While set, a purchase that the player confirms waits for <see cref="AnswerDeferred"/>.</summary>
    public bool NeedsApproval { get; set; }

    static Stage Stage => Stage.Current;

    /// <summary>
    /// Each read parses a new list, so a change to the returned list is not saved. Assign a whole
    /// list instead.
    /// </summary>
    static List<Purchase> OpenPurchases
    {
        get => JsonConvert.DeserializeObject<List<Purchase>>(Stage.Preferences.Device.GetString(OpenPurchasesKey)) ?? [];
        set
        {
            Stage.Preferences.Device.SetString(OpenPurchasesKey, JsonConvert.SerializeObject(value));
            Stage.Preferences.Save();
        }
    }

    public void Initialize(IReadOnlyList<ProductDefinition> definitions, IStoreListener storeListener) => Stage.Mailbox.Post(() =>
    {
        listener = storeListener;
        if (Catalogue.Read(Stage.Content) is not { } found)
        {
            listener.OnInitializeFailed(StoreFailure.PurchasingUnavailable);
            return;
        }
        catalogue = found;
        foreach (var definition in definitions) Register(definition.Id);
        listener.OnInitialized();
        // The loop runs over its own copy, so the listener may call Complete from within
        // ProcessPurchase.
        foreach (var purchase in OpenPurchases) listener.ProcessPurchase(purchase);
    });

    public void FetchProduct(ProductDefinition product, Action onFetched, Action<StoreFailure> onFailed) => Stage.Mailbox.Post(() =>
    {
        // A product that the catalogue lacks is still listed, as unavailable and with price 0,
        // before onFailed is called.
        Register(product.Id);
        if (catalogue.Find(product.Id) != null) onFetched();
        else onFailed(StoreFailure.NoProductsAvailable);
    });

    public void StartPurchase(string productId)
    {
        // An open sheet blocks every product, even an unknown one, so this test comes first.
        if (sheet is { Alive: true }) Fail(productId, PurchaseFailure.ExistingPurchasePending);
        else if (catalogue.Find(productId) is { } entry) ShowSheet(entry);
        else Fail(productId, PurchaseFailure.ProductUnavailable);
    }

    /// <summary>
    /// Until this is called, a purchase is handed to the listener again whenever the store
    /// initializes successfully.
    /// </summary>
    public void Complete(Purchase purchase) => OpenPurchases = OpenPurchases.FindAll(open => open != purchase);

    /// <summary>Charges or declines the purchase that has waited longest for approval.</summary>
    public void AnswerDeferred(bool approved)
    {
        // Throws if nothing is waiting, so call it only after a purchase was deferred.
        string productId = deferred.Dequeue();
        if (approved) Charge(productId);
        else Fail(productId, PurchaseFailure.PaymentDeclined);
    }

    void Register(string productId)
    {
        // Keeps the list free of duplicates when a product is both defined at the start and
        // fetched later.
        if (products.Exists(product => product.Id == productId)) return;
        var entry = catalogue.Find(productId);
        products.Add(new(productId, IsAvailable: entry != null, entry?.Price ?? 0, catalogue.Currency));
    }

    void ShowSheet(Catalogue.Entry entry)
    {
        // The local variable ties the buttons to this sheet, even after the field points to a
        // newer one.
        var shown = sheet = Stage.Layouts.Make("Lasting/StoreSheet", Stage.Lasting);
        Part<Image>("imgProduct").Picture = entry.Picture;
        Part<Label>("txtProduct").Text = translate(entry.Title);
        Part<Label>("txtStorePrice").Text = $"{entry.Price:0.00} {catalogue.Currency}";
        OnClick("btnStoreBuy", () => Confirm(entry.Id));
        OnClick("btnStoreCancel", () => Fail(entry.Id, PurchaseFailure.UserCancelled));
        shown.Opacity = 0;
        shown.FadeTo(1, .15f);

        T Part<T>(string name) where T : class => shown.Find(name)!.Get<T>()!;

        void OnClick(string button, Action answer) => Part<Button>(button).AddListener(() =>
        {
            shown.Destroy();
            answer();
        });
    }

    void Confirm(string productId)
    {
        if (!NeedsApproval)
        {
            Charge(productId);
            return;
        }
        deferred.Enqueue(productId);
        Stage.Mailbox.Post(() => listener.OnDeferred(productId));
    }

    void Charge(string productId)
    {
        // Approved purchases pass here too: with NeedsApproval set, the failure waits until
        // AnswerDeferred(true) and is then used up. A declined one leaves it in place.
        if (NextFailure is { } reason)
        {
            NextFailure = null;
            Fail(productId, reason);
            return;
        }
        var purchase = new Purchase(productId, Guid.NewGuid().ToString());
        // Saved before the listener hears of it, so that a purchase survives if the game stops in
        // between. The new GUID tells two purchases of one product apart.
        OpenPurchases = [.. OpenPurchases, purchase];
        Stage.Mailbox.Post(() => listener.ProcessPurchase(purchase));
    }

    void Fail(string productId, PurchaseFailure reason) => Stage.Mailbox.Post(() => listener.OnPurchaseFailed(productId, reason));
}
