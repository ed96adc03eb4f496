using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The window of a server popup. Its layout comes from a downloaded pack and may leave out any part.</summary>
public sealed class EventPopupController : UIPopup
{
    public EVENT_POPUP_SETTING setting;
    public Button? btnSetting;
    public Node? imgCheckMark;
    public Label? txtSetting;
    public Countdown? timerRoot;
    public List<EventPopupPackItem> listEventPopupPackItems = [];

    public EventPopupData data { get; private set; } = new();

    public void Init(EventPopupData data)
    {
        this.data = data;
        if (data.GetParams() == null) return;
        txtSetting?.SetTextI18n(setting == EVENT_POPUP_SETTING.DONT_SHOW ? "dont_show" : "dont_show_today");
        timerRoot?.Show(() => (int)data.GetTimeCountDownRemaining(), () => timerRoot.Node.Active = false);
    }

    protected override void InitEvents() => btnSetting?.AddListener(() => imgCheckMark?.Active = !imgCheckMark.Active);

    public override void OnClickBtnClose() => OnHide(checkAutoPopupList: true);
    public override void OnClickBtnOutSide() => OnHide(checkAutoPopupList: true);

    /// <param name="checkAutoPopupList">Starts the map's chain again.</param>
    public void OnHide(bool checkAutoPopupList)
    {
        if (!Alive || IsClosing) return;
        // Before the chain, which would otherwise open this popup again.
        if (imgCheckMark is { Active: true }) EventPopupDataManager.SaveSettings(setting, data);
        OnHideAnimation();
        if (checkAutoPopupList) MapController.Instance?.CanAutoPopupList();
    }

    /// <summary>Closes the window for another popup, which takes over the returned continuation.</summary>
    public Action? HandOver()
    {
        var next = hideCallBack;
        hideCallBack = null;
        OnHide(checkAutoPopupList: false);
        return next;
    }

    public void CheckBuyAllPack()
    {
        if (listEventPopupPackItems.Count > 0 && listEventPopupPackItems.TrueForAll(static pack => pack.isBought))
            OnHide(checkAutoPopupList: true);
    }
}
