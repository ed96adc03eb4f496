/*
 * Runs the in-app purchases against a LocalStore, from the price on a button to the grant, with
 * kills of the game in between. A purchase goes through Buy, which opens the store's sheet, then a
 * click on one of its buttons, and a Step in which the answer arrives. The stage saves into a
 * temporary folder that outlives it, so KillAndRestart can build a new stage on what the old one
 * left there. The lists reports and failures belong to the test and go on across restarts. Connect
 * has to come before a purchase that is meant to succeed.
 */
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;
using Lobbyhop.LocalServices;

namespace Lobbyhop.Tests;

public sealed class StoreTests : IDisposable
{
    /// <summary>
    /// The product that Buy takes by default, sold for 0.99 and worth 80 gems, so every gem total
    /// below is 80 times the number of grants.
    /// </summary>
    const string Gems = "lobbyhop.gems.80";

    readonly string folder = Directory.CreateTempSubdirectory("lobbyhop").FullName;
    readonly List<(string Name, Dictionary<string, object> Data)> reports = [];
    readonly List<PurchaseFailure> failures = [];
    Stage stage = null!;
    LocalStore store = null!;

    public StoreTests() => Start();

    /// <summary>
    /// The stage saves when it quits, so it has to end before its folder is deleted.
    /// </summary>
    public void Dispose()
    {
        stage.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    static IAPManager Iap => IAPManager.Instance;
    static DataCurrency Wallet => DataManager.Get().currency;
    static bool ShowsCancelled => PopupManager.Instance.IsActivePopup(UIConstants.UIPurchaseCancel);
    /// <summary>
    /// False both when there is no sheet and when one is found that has already been removed.
    /// </summary>
    bool ShowsSheet => stage.Lasting.Find("storeSheet") is { Alive: true };
    string SaveFile => Path.Combine(folder, "preferences.json");

    /// <summary>
    /// With wrap a test can put its own store around the local one. The field store still points to
    /// the inner one, so its failures and approvals can be steered either way.
    /// </summary>
    void Start(Func<IStore, IStore>? wrap = null)
    {
        var analytics = new HeadlessAnalytics();
        // The data is copied, so a report keeps its values even if the sender reuses its
        // dictionary.
        analytics.Tracked += (name, data) => reports.Add((name, new(data)));
        store = new LocalStore(term => term);
        stage = new Stage(new StageOptions { DataFolder = folder, Store = wrap?.Invoke(store) ?? store, Analytics = analytics });
        TableManager.Instance.Init();
    }

    /// <summary>Starts again from what is on disk now, without the save at quitting.</summary>
    void KillAndRestart(Func<IStore, IStore>? wrap = null)
    {
        // The order matters: the file is read before the stage is disposed and written back
        // afterwards, which undoes the save made at quitting. If nothing was saved yet, an empty
        // save with both sections takes its place.
        stage.Preferences.Finish();
        string onDisk = File.Exists(SaveFile) ? File.ReadAllText(SaveFile) : """{ "Game": {}, "Device": {} }""";
        stage.Dispose();
        File.WriteAllText(SaveFile, onDisk);
        Start(wrap);
        Connect();
    }

    /// <summary>
    /// The store answers in a frame, not within the call, so prices are known only after the step.
    /// </summary>
    void Connect()
    {
        Iap.InitProductPrice();
        Step();
    }

    void Step() => stage.Frame(.01);
    void Buy(string product = Gems, Action? grant = null) =>
        Iap.BuyProduct(product, grant ?? Grant, failures.Add, .99f, "IAP", "GEM_80", new([new(RewardType.Gem, 80)]));
    static void Grant() => Wallet.Gems += 80;
    /// <summary>
    /// Throws if there is no such button, so a click also checks that the sheet is open.
    /// </summary>
    void Click(string button) => stage.Lasting.Find(button)!.Get<Button>()!.Click();

    void Confirm()
    {
        Click("btnStoreBuy");
        Step();
    }

    /// <summary>
    /// The price before a sale is the price divided by what is still paid, so 25,000 at 75 percent
    /// off was 100,000. It follows the price in showing cents or not: 100 / 0.7 becomes $143, while
    /// 1,234.50 leads to 2,469.00. A currency with no known symbol is written with its code, and
    /// without a currency both texts are empty.
    /// </summary>
    [Theory]
    [InlineData(19.99, "USD", 50, "$19.99", "$39.98")]
    [InlineData(5, "USD", 0, "$05", "$05")]
    [InlineData(100, "USD", 30, "$100", "$143")]
    [InlineData(1234.5, "EUR", 50, "€1,234.50", "€2,469.00")]
    [InlineData(25000, "VND", 75, "₫25,000", "₫100,000")]
    [InlineData(500, "XAF", 50, "XAF500", "XAF1,000")]
    [InlineData(0, "", 50, "", "")]
    public void Prices_are_written_with_their_symbol(double amount, string currency, int sale, string price, string before)
    {
        var product = new IAPData("any", (decimal)amount, currency);
        Assert.Equal((price, before), (product.price, IAPManager.GetIAPDataSale(product, sale)));
    }

    [Fact]
    public void A_price_appears_when_the_store_answers_also_for_a_product_added_early()
    {
        // With an empty table the product can only come from the early IntializeNewProduct, which
        // has to be remembered until the store is connected.
        TableManager.Instance.tableIAP.configs.Clear();
        var button = stage.Layouts.Make("Common/BuyButton", stage.Lasting);
        // Shown before any price is known. The button must fill itself in later, without a second
        // call.
        button.GetBelow<StorePrice>()!.Show(Gems);
        Iap.IntializeNewProduct(Gems);
        Connect();
        Step();
        Assert.Equal("$0.99", button.GetBelow<Label>()!.Text);

        StoreFailure? failure = null;
        // A product added after the connection is asked for on its own. If the store does not know
        // it, the failure callback runs and the price stays empty.
        Iap.IntializeNewProduct("unknown", failedCallBack: reason => failure = reason);
        Step();
        Assert.Equal((StoreFailure.NoProductsAvailable, ""), (failure, Iap.GetIAPData("unknown").price));
    }

    [Fact]
    public void Purchases_are_granted_counted_and_reported_with_the_totals_before_them()
    {
        Connect();
        for (int i = 0; i < 6; i++)
        {
            Buy();
            Confirm();
        }

        Assert.Equal((480, 6), (Wallet.Gems, Wallet.TotalBuyIAP));
        Assert.Equal(5.94f, Wallet.TotalMoneySpent, .001f);
        Assert.True(PopupManager.Instance.IsNoActivePopup());
        // Each total is the number of purchases before the reported one, so it begins at 0. Five
        // such reports are sent for six purchases; the sixth has none.
        Assert.Equal([0, 1, 2, 3, 4], reports.Where(r => r.Name.StartsWith("TOTAL_IAP_")).Select(r => (int)r.Data["total_iap"]));
        var first = reports.Find(r => r.Name == "BUY_IAP_SUCCESS").Data;
        // The local price is reported in hundredths: 0.99 becomes 99.
        Assert.Equal([Gems, 99, "USD", 0], [first["product_id"], first["local_price"], first["currency"], first["total_iap"]]);
    }

    [Fact]
    public void Every_failure_reaches_the_caller_and_only_a_cancel_shows_the_popup()
    {
        Connect();
        var reasons = Enum.GetValues<PurchaseFailure>();
        foreach (var reason in reasons)
        {
            Buy();
            // The failure is set while the sheet is open and comes out with the click on buy. A
            // cancel needs no setting, because the cancel button itself causes it.
            if (reason != PurchaseFailure.UserCancelled) store.NextFailure = reason;
            Click(reason == PurchaseFailure.UserCancelled ? "btnStoreCancel" : "btnStoreBuy");
            Step();
            Assert.Equal(reason == PurchaseFailure.UserCancelled, ShowsCancelled);
            Assert.False(PopupManager.Instance.IsActivePopup(UIConstants.UILoadIndicator));
            // Otherwise the popup of one reason could still be open when the next is checked.
            PopupManager.Instance.CloseAllPopups();
        }

        Assert.Equal(reasons, failures);
        Assert.Equal((0, 0), (Wallet.Gems, Wallet.TotalBuyIAP));
    }

    [Theory]
    [InlineData(true, 80, 0)]
    [InlineData(false, 0, 1)]
    public void A_deferred_purchase_waits_until_it_is_approved_or_declined(bool approved, int gems, int failed)
    {
        using var log = new LogWatch();
        Connect();
        store.NeedsApproval = true;
        Buy();
        Confirm();
        // Seven seconds without an answer: the wait must neither block the player with a popup nor
        // count as a failure.
        for (int frame = 0; frame < 70; frame++) stage.Frame(.1);
        Assert.Contains("Purchase deferred: " + Gems, log.Lines);
        Assert.Equal((0, 0, true), (Wallet.Gems, failures.Count, PopupManager.Instance.IsNoActivePopup()));

        // The decision comes long after the sheet has closed, and still reaches the callbacks
        // given to Buy.
        store.AnswerDeferred(approved);
        Step();
        Assert.Equal((gems, failed), (Wallet.Gems, failures.Count));
    }

    /// <summary>
    /// Without a connection only the popup and the report tell of the failure, and the caller's
    /// callback is not run. For an unknown product it is run as well. In neither case does the
    /// sheet open.
    /// </summary>
    [Theory]
    [InlineData(false, Gems, "Unknown", 0)]
    [InlineData(true, "unknown", "ProductUnavailable", 1)]
    public void What_cannot_be_bought_fails_at_once(bool connected, string product, string reason, int callbacks)
    {
        if (connected) Connect();
        Buy(product);

        Assert.Equal((true, false, callbacks), (ShowsCancelled, ShowsSheet, failures.Count));
        Assert.Equal(reason, reports.Find(r => r.Name == "BUY_IAP_FAILED").Data["reason"].ToString());
    }

    [Fact]
    public void A_purchase_paid_before_a_kill_is_granted_at_the_next_tap_and_only_once()
    {
        Connect();
        Buy();
        // No step follows, so the purchase is paid but the game is killed before it hears of it.
        Click("btnStoreBuy");
        KillAndRestart();
        // The second restart shows that an open purchase survives more than one start. It is not
        // granted by itself, as the zeros below prove.
        KillAndRestart();
        Assert.Equal((0, 0), (Wallet.Gems, Wallet.TotalBuyIAP));

        // No confirmation is given here: the open purchase is used up by this tap, and the player
        // is not asked to pay a second time.
        Buy();
        Step();
        Assert.Equal((80, 1, false), (Wallet.Gems, Wallet.TotalBuyIAP, ShowsSheet));

        KillAndRestart();
        Buy();
        Step();
        // The sheet is back, so this tap is a new purchase and the old one is finished.
        Assert.Equal((80, true), (Wallet.Gems, ShowsSheet));
    }

    [Fact]
    public void A_purchase_granted_but_not_completed_is_not_granted_again()
    {
        // The store never hears that the purchase was completed and offers it again after the
        // restart. The game must recognise it from its own save, so the wallet stays at 80 and the
        // next tap opens a new sheet.
        KillAndRestart(real => new NeverCompletes(real));
        Buy();
        Confirm();
        KillAndRestart();
        Buy();
        Step();

        Assert.Equal((80, 1, true), (Wallet.Gems, Wallet.TotalBuyIAP, ShowsSheet));
    }

    [Fact]
    public void A_grant_that_throws_keeps_the_purchase_for_the_next_tap()
    {
        Connect();
        // The purchase may be completed only after the grant has succeeded. Since this one throws,
        // it stays open, is not counted, and the next tap grants it without paying again.
        Buy(grant: () => throw new InvalidOperationException());
        Confirm();
        Assert.Single(LoggedErrors.Take());

        Buy();
        Step();
        Assert.Equal((80, 1, false), (Wallet.Gems, Wallet.TotalBuyIAP, ShowsSheet));
    }

    /// <summary>
    /// Passes everything on except Complete, which is swallowed. FetchProduct calls neither
    /// callback, so only products known at Initialize can be used with it.
    /// </summary>
    sealed class NeverCompletes(IStore store) : IStore
    {
        public IReadOnlyList<StoreProduct> Products => store.Products;
        public void Initialize(IReadOnlyList<ProductDefinition> products, IStoreListener listener) => store.Initialize(products, listener);
        public void FetchProduct(ProductDefinition product, Action onFetched, Action<StoreFailure> onFailed) { }
        public void StartPurchase(string productId) => store.StartPurchase(productId);
        public void Complete(Purchase purchase) { }
    }
}
