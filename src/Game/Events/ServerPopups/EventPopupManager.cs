/// <summary>Popups and sales that the server announces: their list, their packs and their map buttons.</summary>
public sealed partial class EventPopupManager : SingletonPersistent<EventPopupManager>
{
    public const string EVENT_POPUP_PATH = "event_popups";

    readonly HashSet<int> listBuyEventIds = [];
    List<EventPopupData> listEventPopupDatas = [];

    static DataEventPopup Saved => DataManager.Get().evtPopup;

    public static bool IsBuyPackItem(int eventId, int packId) => Saved.GetInt($"buy_{eventId}_{packId}") == 1;
    public static void SetKeyBuyPackItem(int eventId, int packId) => Saved.SetInt($"buy_{eventId}_{packId}", 1);

    /// <summary>Asks the server what there is now. A failure leaves the list as it is.</summary>
    public void FetchEventPopupData()
    {
        if (DataLoginUtils.SyncUserId == 0) return;
        APIExtensions.SendPostAPI(new APIEventPopupGet(), reply =>
        {
            if (!reply.IsSucessRequest()) return;
            listEventPopupDatas = reply.rows;
            listEventPopupDatas.ForEach(DownloadBundle);
        }, null);
    }

    /// <summary>Another player has other popups.</summary>
    public void ResetAll()
    {
        listBuyEventIds.Clear();
        listEventPopupDatas = [];
    }

    /// <summary>A step of the map's chain. A popup does not continue the chain: closing it starts the chain again.</summary>
    public Action CanAutoPopup(Action? next) => () =>
    {
        if (HasEventPopup() is not { } popup || !Open(popup)) next?.Invoke();
    };

    /// <summary>False if its pack is missing or damaged.</summary>
    public static bool Open(EventPopupData popup)
    {
        EventPopupController? window = null;
        PopupManager.Instance.OpenPopup(popup.bundle_name, opened => window = opened as EventPopupController, evtPopup: popup);
        window?.Init(popup);
        return window != null;
    }

    /// <summary>The player has bought or claimed what the popup offers, so the server need not list it any more.</summary>
    public void MarkAnswered(EventPopupData popup) => MarkAnswered(popup.id, popup.GetParams()?.set_key_action_success);

    public void MarkOfferBought(int popupId, string? successKey)
    {
        MarkAnswered(popupId, successKey);
        EventManager.Fire(new EventPopupBuyEvent { id = popupId });
    }

    /// <summary>The last of a window's packs answers its popup.</summary>
    public void MarkPackBought(int popupId, int packId, int[] allPacks, string? successKey)
    {
        SetKeyBuyPackItem(popupId, packId);
        if (allPacks.Length > 0 && allPacks.All(pack => IsBuyPackItem(popupId, pack))) MarkAnswered(popupId, successKey);
    }

    void MarkAnswered(int popupId, string? successKey)
    {
        listBuyEventIds.Add(popupId);
        if (!string.IsNullOrEmpty(successKey)) Saved.SetInt(successKey, 1);
        APIExtensions.SendPostAPI(new APIEventPopupCallback("""{"action":"ignored_users"}""", popupId), null, null);
    }

    /// <summary>The popups that were shown in this run and still have something to offer.</summary>
    public List<EventPopupData> GetListCanShowButton() => listEventPopupDatas.FindAll(popup =>
        listShowEventIds.Contains(popup.id)
        && popup.GetParams()?.FitsSpending() == true
        && (popup.HasOpenSale() || (popup.GetTimeCountDownRemaining() > 0 && !listBuyEventIds.Contains(popup.id))));

    /// <param name="onLoaded">Gets a new copy of the popup's map button. Not called if it has none or its pack does not arrive.</param>
    public static void LoadButtonBundle(EventPopupData popup, Action<Node> onLoaded)
    {
        if (popup.GetParams() is not { button_url: { Length: > 0 } address } conditions) return;
        Fetch(address, () =>
        {
            string layout = "EventPopups/" + conditions.button_bundle_name;
            var layouts = Stage.Current.Layouts;
            if (DownloadedPacks.OpenEventPopup(address) && layouts.Has(layout)) onLoaded(layouts.Make(layout));
        });
    }

    static void DownloadBundle(EventPopupData popup)
    {
        if (string.IsNullOrEmpty(popup.asset_url) || popup.type != EVENT_POPUP_TYPE.DOWNLOAD) return;
        Fetch(popup.asset_url);
        if (popup.GetParams()?.button_url is { Length: > 0 } button) Fetch(button);
    }

    static void Fetch(string address, Action? onHere = null)
    {
        if (IsDownloaded(address)) onHere?.Invoke();
        else DownloadManager.Download(address, EVENT_POPUP_PATH, Md5Utils.CreateMD5Hash(address), null, onHere, null);
    }

    static bool IsDownloaded(string? address) =>
        File.Exists(IOUtils.GetPersistentPath($"{EVENT_POPUP_PATH}/{Md5Utils.CreateMD5Hash(address ?? "")}"));
}
