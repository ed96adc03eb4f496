/// <summary>Popups and sales that the server announces.</summary>
public sealed class EventPopupManager : SingletonPersistent<EventPopupManager>
{
    /// <summary>The buy-2-get-1 sale is running.</summary>
    public bool cacheHasEventActive { get; private set; }

    /// <summary>Asks the server what there is now.</summary>
    public void FetchEventPopupData() { }

    /// <summary>Some popups wait for a number of levels.</summary>
    public void IncreateMapCount(string sceneName) { }

    /// <summary>Another player has other popups.</summary>
    public void ResetAll() { }

    /// <summary>The id of the buy-2-get-1 sale that lists the pack, or -1.</summary>
    public int HasIAPPackSale(int packId) => -1;
    public int GetTimeEventBuy2Get1Remaining() => -1;

    /// <summary>What a sale offers in place of that row of the shop.</summary>
    public IAPItemData? FindIAPItemData(int id) => null;
    public BundleItemData? FindBundleItemData(int id) => null;

    /// <summary>A step of the map's chain.</summary>
    public Action CanAutoPopup(Action? next) => () => next?.Invoke();
}
