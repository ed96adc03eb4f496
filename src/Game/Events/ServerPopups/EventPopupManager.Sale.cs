// What the server's popups change in the shop.
public sealed partial class EventPopupManager
{
    EventPopupData? buy2Get1EventData;
    Routine? buy2Get1EventUpdate;

    /// <summary>The buy-2-get-1 sale is running.</summary>
    public bool cacheHasEventActive { get; private set; }

    int SaleSeconds => (int)(buy2Get1EventData?.GetTimeCountDownRemaining() ?? 0);

    /// <summary>Only the first popup with conditions can replace rows of the shop.</summary>
    EventPopupDataParams? Overrides => listEventPopupDatas.Select(static popup => popup.GetParams()).FirstOrDefault(static p => p != null);

    public IAPItemData? FindIAPItemData(int id) => Overrides?.FindIAPItem(id);
    public BundleItemData? FindBundleItemData(int id) => Overrides?.FindBundleItem(id);

    /// <summary>The id of the popup whose running sale holds that pack, or -1.</summary>
    public int HasIAPPackSale(int packId) =>
        SaleSeconds > 0 && buy2Get1EventData!.GetParams()!.iap_pack_sale_ids!.Contains(packId) ? buy2Get1EventData.id : -1;

    /// <summary>In seconds; -1 when the sale is over or the gift of each of its packs is taken.</summary>
    public int GetTimeEventBuy2Get1Remaining() => TableManager.Instance.tableIAPItem.configs.Exists(HasGift) ? SaleSeconds : -1;

    bool HasGift(IAPItemData pack) => HasIAPPackSale(pack.id) is not -1 and var sale && !EventBuy2Get1Manager.IsClaimReward(sale, pack.id);

    void BeginSale(EventPopupData popup)
    {
        buy2Get1EventData = popup;
        buy2Get1EventUpdate ??= this.InvokeRepeatingSafe(TickSale, 0, 1);
    }

    void TickSale()
    {
        int seconds = GetTimeEventBuy2Get1Remaining();
        EventDispatcher.RaiseBuy2Get1Event(seconds);
        cacheHasEventActive = seconds > 0;
        if (cacheHasEventActive) return;
        buy2Get1EventUpdate!.End();
        buy2Get1EventUpdate = null;
    }
}
