/*
 * Switches between the gem and booster tabs and carries out the purchases that their cells ask
 * for. OpenTab shows one list and builds it through its Init. Cells reach the shop through
 * Instance and call BuyProduct or BuyProductMiniGame, which hand the store a Grant to run on
 * success; Grant opens the reward box. On closing, the open list plays its exit first, and only
 * then do the base class and the ad between screens get their turn.
 */
using GamePlay;
using Lobbyhop.Host.Device;

/// <summary>The shop: gems and bundles for money, boosters for gems.</summary>
public sealed class ShopController : UIPopup
{
    const float FadeSeconds = .15f;
    static readonly Latest<ShopController> instance = new();

    public static ShopController? Instance => instance.Value;

    public ShopButton btnGem = null!, btnBoost = null!;
    public BundleController bundleController = null!;
    public BoostController boostController = null!;
    public Node touchBlock = null!;

    /// <summary>Says that any purchase ends the ads between screens.</summary>
    public Node? purchaseRemoveAds;

    public SHOP_TAB tab { get; private set; }

    protected override void OnCreate() => instance.Value = this;

    protected override void InitEvents()
    {
        btnGem.button.AddListener(() => OpenTab(SHOP_TAB.GEM, hideShowMoreBtn: true, scrollToIapItem: false));
        btnBoost.button.AddListener(() => OpenTab(SHOP_TAB.BOOST, hideShowMoreBtn: false, scrollToIapItem: false));
    }

    public override void OnShow()
    {
        base.OnShow();
        // The tulip hotel has no coins of its own.
        bool inTulip = GamePlayManager.Instance is { inGame: true } && GamePlayManager.currentMode == LevelModeType.Tulip;
        if (inTulip) ShowOnTopBar(static bar => bar.ShowTopBarGem());
        else ShowOnTopBar(static bar => bar.ShowTopBarCoinGem(showAddBtn: false));
        UpdatePurchaseRemoveAds();
    }

    /// <param name="hideShowMoreBtn">A gem list that is not built yet shows everything at once.</param>
    public void OpenTab(SHOP_TAB tab, bool hideShowMoreBtn, bool scrollToIapItem)
    {
        // Asking for the open tab does nothing at all, so its scrollToIapItem is ignored too.
        if (tab == this.tab) return;
        this.tab = tab;
        bool gems = tab == SHOP_TAB.GEM;
        bundleController.Node.Active = gems;
        // Every value other than GEM shows the boosters.
        boostController.Node.Active = !gems;
        btnGem.Select(gems);
        btnBoost.Select(!gems);
        if (gems) bundleController.Init(hideShowMoreBtn);
        else boostController.Init();
        // Must follow Init, which scrolls the gem list back to its start and would undo this.
        if (gems && scrollToIapItem) bundleController.ScrollToIapItem();
        boostController.HideHintText();
    }

    /// <param name="onBuySuccess">Runs when the goods are granted.</param>
    /// <param name="onClaim">Runs when the player has closed their box.</param>
    public void BuyProduct(string productId, Goods goods, float price, Dictionary<string, object> analytic,
        string productCode, string productName, Action? onBuySuccess = null, Action? onClaim = null)
    {
        IAPManager.Instance.BuyProduct(productId, Grant, LogFailure, price, productCode, productName, goods);

        void Grant()
        {
            OpenRewardBox(new() { rewards = goods.Rewards, onClaim = Claimed }, analytic);
            // Runs once the box has been opened, without waiting for the player to close it.
            // IAPItem relies on this order: the purchase is counted here, and onClaim later shows
            // the gift that the count has earned.
            onBuySuccess?.Invoke();
        }

        void Claimed()
        {
            onClaim?.Invoke();
            // The shop may be destroyed before the box is closed; its label is then left alone,
            // but onClaim still runs.
            if (Alive) UpdatePurchaseRemoveAds();
        }
    }

    /// <summary>
    /// Unlike BuyProduct it takes no callbacks, so these packs take no part in the buy-2-get-1
    /// count. Its box gets a top bar of its own, with boosters, rubies and stones besides coins and
    /// gems.
    /// </summary>
    public void BuyProductMiniGame(IAPItemData pack, Dictionary<string, object> analytic)
    {
        var bar = new TopBarConfig { showGem = true, showCoin = true, showAllBoost = true, showRuby = true, showStone = true };
        IAPManager.Instance.BuyProduct(pack.productId, Grant, LogFailure, pack.price, "IAP_MINIGAME", pack.name, new(pack.rewards));

        void Grant() => OpenRewardBox(new() { rewards = pack.rewards, customizeTopBar = bar }, analytic);
    }

    static void OpenRewardBox(UIRewardBoxData box, Dictionary<string, object> analytic)
    {
        Log.Info("OnSuccess");
        UIUtils.CreatRewardBox(box, analytic);
    }

    static void LogFailure(PurchaseFailure reason) => Log.Info("OnError");

    /// <summary>What the wallet reports for the goods of a product.</summary>
    public static Dictionary<string, object> Report(TRACK_EVENT_NAME changeType, string productId) =>
        new() { ["change_type"] = changeType, ["detail"] = productId, ["location"] = GameAnalytics.GetTrackingLocation() };

    /// <summary>
    /// Shown only while both values are 0: one purchase, or ads already disabled, hides it. A shop
    /// without this node skips the assignment.
    /// </summary>
    void UpdatePurchaseRemoveAds() => purchaseRemoveAds?.Active = DataManager.Get().currency is { TotalBuyIAP: 0, DisableInterAds: 0 };

    /// <summary>The shop does not bounce: it is gone once its cells have left.</summary>
    protected override void SetHideCallBack()
    {
        if (MiniGameController.Instance.IsPlaying()) TopBarManager.Instance.HideTopBar();
        // Only the open tab has cells to send away, so its list alone sets the length of the exit.
        ShopList list = tab == SHOP_TAB.GEM ? bundleController : boostController;
        list.HideAll();
        // The fade ends together with the cells: if they need 1 second, it waits .85 and fades for
        // .15. If they need less than .15, Max keeps the delay at 0 instead of a negative number.
        Node.FadeTo(0, FadeSeconds).Delayed(Math.Max(0, list.HideSeconds - FadeSeconds)).Then(() =>
        {
            base.SetHideCallBack();
            AllAdsManager.Instance.ShowInterstitial("Shop");
        });
    }
}
