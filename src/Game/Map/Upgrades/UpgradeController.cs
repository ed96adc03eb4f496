/*
 * Shows one row for each item of a hotel's upgrades that can be bought by itself, and a detail
 * panel for the selected one. OnShow reads the arguments, copies the rows, marks the recommended
 * one and selects it, or else the first. A row reports its selection here; the other rows are then
 * deselected and the panel is filled anew. The panel reports purchases and ended deliveries back,
 * and these refresh the row by selecting it again. A repeating check opens the claim popup for
 * deliveries that have arrived.
 */
using Lobbyhop.Host.Interface;

/// <summary>The hotel's things for sale, each in its next better version, and what is on its way.</summary>
public sealed class UpgradeController : UIPopup
{
    public sealed record UpgradeArgs(int mapId, UpgradeConfig data, int exchangeRate);

    /// <summary>The panel makes room for a delivery.</summary>
    const float MakeRoomSeconds = .2f;

    static readonly Latest<UpgradeController> open = new();
    static readonly PerStage<bool> openedByTutorial = new(static () => false);

    readonly List<UpgradeItem> upgradeItems = [];
    /// <summary>
    /// Held from the popup's opening callback until the popup calls back, so that the repeating
    /// check opens no second one meanwhile.
    /// </summary>
    bool claimPopupOpening;

    public ScrollView scrollRect = null!;

    /// <summary>The row that all others are copies of.</summary>
    public UpgradeItem upgradeItem = null!;
    public UpgradeDetailController upgradeDetail = null!;

    public static UpgradeController? Instance => open.Value;

    /// <summary>A tutorial has opened the screen, so the map does not do it again.</summary>
    public static ref bool haveTutUpgrade => ref openedByTutorial.Value;

    public UpgradeArgs upgradeArgs { get; private set; } = null!;

    /// <summary>
    /// An instance that is already held stays the one that Instance returns.
    /// </summary>
    protected override void OnCreate() => open.Value = Instance ?? this;

    protected override void OnDestroy() => AllAdsManager.Instance.ShowInterstitial("Upgrade");

    protected override void InitEvents() => this.Listen<UpgradeUpdateUiEvent>(UpgradeUpdateUiEvent);

    public override void OnShow()
    {
        base.OnShow();
        upgradeArgs = (UpgradeArgs)args!;
        ShowOnTopBar(bar => bar.ShowTopBarCoinGem(true, upgradeArgs.mapId));
        MakeRows();
        // Needs the rows, and must come before the search below, since IsRecommended only reads
        // what this call has set.
        UpdateRecommendItem();
        var first = upgradeItems.Find(i => i.IsRecommended);
        (first ?? upgradeItems[0]).OnSelect();
        if (first != null) scrollRect.ScrollTo(first.Node);
        this.InvokeRepeatingSafe(CheckNeedClaimItems, 0, 1);
    }

    void MakeRows()
    {
        // Each level is a row of its own in the config, so an item with five levels yields its id
        // five times; Distinct leaves one list row for it.
        foreach (int id in upgradeArgs.data.data.Where(r => !r.IsHidden).Select(r => r.id).Distinct())
        {
            var row = upgradeItem.Node.Copy();
            row.Active = true;
            var item = row.Get<UpgradeItem>()!;
            item.Init(new(upgradeArgs.mapId, upgradeArgs.data, id), this);
            upgradeItems.Add(item);
        }
    }

    void UpdateRecommendItem()
    {
        var recommended = UpgradeProgress.FindRecommendData(upgradeArgs.mapId, upgradeArgs.data);
        // Without a recommendation the id compared with is null, which equals no item's id, so
        // every mark goes out.
        foreach (var item in upgradeItems) item.UpdateRecommend(item.Progress.ItemId == recommended?.id);
    }

    /// <summary>
    /// Called by the row after it has marked itself. Selecting the same row again still refills the
    /// panel, and UpdateUiState relies on that.
    /// </summary>
    public void OnSelectItem(UpgradeItem selected)
    {
        foreach (var item in upgradeItems)
            if (item != selected) item.OnDeSelect();
        upgradeDetail.Init(selected, this);
    }

    /// <summary>Something was bought.</summary>
    public void OnUpgradeSuccess(UpgradeItem bought)
    {
        UpdateUiState(bought);
        UpdateRecommendItem();
        // The order has already raised the saved level, so Current is the row just bought and not
        // the one before it.
        var now = bought.Progress.Current;
        EventManager.Fire(new UpgradeItemEvent
        {
            id = now.id,
            configName = now.configName,
            hotelId = upgradeArgs.mapId,
            level = now.level,
        });
        CheckNeedClaimItems();
    }

    public void UpdateUiState(UpgradeItem changed)
    {
        // The row is redrawn first; selecting it then moves the panel to this item, even when
        // another one was being looked at.
        changed.UpdateUi();
        changed.OnSelect();
    }

    public void UpgradeUpdateUiEvent(UpgradeUpdateUiEvent e)
    {
        if (upgradeItems.Find(i => i.Progress.ItemId == e.id) is { } changed) UpdateUiState(changed);
    }

    /// <summary>What has arrived is handed over at once.</summary>
    public void CheckNeedClaimItems()
    {
        // Both null and an empty list end the check here.
        if (claimPopupOpening || IsClosing
            || UpgradeUtils.GetListItemsNeedClaim(upgradeArgs.mapId, out string prefix) is not { Count: > 0 } due) return;
        PopupManager.Instance.OpenPopup<UpgradeClaimController>(UIConstants.UIUpgradeClaim, popup =>
        {
            claimPopupOpening = true;
            ShowPanel(false);
            popup.Init(due, () =>
            {
                claimPopupOpening = false;
                ShowPanel(true);
            }, upgradeArgs.mapId, prefix);
        });
    }

    void ShowPanel(bool shown)
    {
        // Opacity alone changes; the nodes stay active behind the claim popup.
        float opacity = shown ? 1 : 0;
        root!.FadeTo(opacity, MakeRoomSeconds);
        btnOutSide!.Node.FadeTo(opacity, MakeRoomSeconds);
    }

    // A tutorial presses for the player.
    public void AutoSelectItem(int itemId)
    {
        if (upgradeItems.Find(i => i.Progress.ItemId == itemId) is not { } item) return;
        scrollRect.ScrollTo(item.Node);
        item.OnSelect();
    }

    public void DoUpgradeItem() => upgradeDetail.PressUpgrade();
    public void DoSpeedUp() => upgradeDetail.PressSpeedUp();
}
