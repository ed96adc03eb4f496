using Lobbyhop.Host.Interface;

/// <summary>The gem tab: bundles, then cards of two packs each. At first only a few of both are shown.</summary>
public sealed class BundleController : ShopList
{
    const int FirstBundles = 2;

    /// <summary>The row that begins the last card shown at first. Its second cell leads to the rest.</summary>
    const int ViewMoreRow = 2;

    public ScrollView scrollRect = null!;

    // Templates.
    public BundleItem bundleItem = null!, bundleBoostItem = null!;
    public BundleSmallItem bundleItem2 = null!;
    public BundleMiniGameItem bundleMiniGame = null!;

    static TableManager Tables => TableManager.Instance;

    /// <param name="hideViewMoreBtn">Only counts at the first visit; later ones find the list as it was left.</param>
    public void Init(bool hideViewMoreBtn)
    {
        if (cells.Count == 0)
        {
            AddBundles();
            AddCards();
            if (hideViewMoreBtn) Expand();
        }
        ShowFromStart();
    }

    void AddBundles()
    {
        foreach (var row in Tables.tableBundleItem.configs)
        {
            var sale = EventPopupManager.Instance.FindBundleItemData(row.id);
            var data = sale ?? row;
            bool isBundleBoost = data.bundle_object == 1;
            if (isBundleBoost && !GameUtils.IsUnlockAnyBoost()) continue;
            var cell = AddCell(isBundleBoost ? bundleBoostItem : bundleItem);
            cell.Init(data, saleEvent: sale != null);
            cell.Node.Active = cells.Count <= FirstBundles;
        }
    }

    void AddCards()
    {
        var rows = Tables.tableIAPItem.configs;
        for (int i = 0; i < rows.Count; i += 2)
        {
            bool isMiniGame = IAPItem.OnOffer(rows[i]).item_type == 1;
            if (isMiniGame && !GameUtils.IsFeatureUnlocked(Tables.tableGlobal.miniGameUnlock)) continue;
            var card = AddCell(isMiniGame ? bundleMiniGame : bundleItem2);
            card.Init(rows[i], rows.ElementAtOrDefault(i + 1));
            if (i == ViewMoreRow) card.iapItem2.ShowViewMore(ShowMore);
            card.Node.Active = i <= ViewMoreRow;
        }
    }

    public void ShowMore()
    {
        Expand();
        ShowFromStart();
    }

    void Expand()
    {
        foreach (var cell in cells) cell.Node.Active = true;
        foreach (var card in cells.OfType<BundleSmallItem>()) card.iapItem2.HideViewMore();
    }

    void ShowFromStart()
    {
        ShowAll();
        ScrollTo(0);
    }

    public void ScrollToIapItem() => ScrollTo(1);

    void ScrollTo(float position)
    {
        Stage.Layout.Now(scrollRect.Content);
        scrollRect.HorizontalPosition = position;
    }
}
