/*
 * Runs one action for each click, chosen by the action field, with its parameters looked up by key
 * among the layout's entries. OnStart has to run first, since it finds the window and attaches the
 * click handler. Purchases go through the base class's Buy, while claims are posted to the server
 * here and granted when the reply succeeds. Closing the window either restarts the map's chain or,
 * when another popup takes over, passes on the window's continuation.
 */
using Lobbyhop.Host.Interface;

/// <summary>A button of a server popup. Its layout says what it does.</summary>
public sealed class EventPopupButton : EventPopupControl
{
    public EVENT_POPUP_BUTTON_ACTION action;

    protected override void OnStart()
    {
        base.OnStart();
        Get<Button>()!.AddListener(OnClickBtnAction);
    }

    void OnClickBtnAction()
    {
        switch (action)
        {
            // Without a connection the guard fails, no other case matches, and the window stays
            // open.
            case EVENT_POPUP_BUTTON_ACTION.BUY_IAP when UIUtils.RequireInternet(): BuyProduct(); break;
            case EVENT_POPUP_BUTTON_ACTION.OPEN_SHOP: UIUtils.OpenShop(Window.HandOver()); break;
            case EVENT_POPUP_BUTTON_ACTION.OPEN_URL: OpenAddress(); break;
            case EVENT_POPUP_BUTTON_ACTION.CLAIM_REWARD when UIUtils.RequireInternet(): ClaimReward(); break;
            case EVENT_POPUP_BUTTON_ACTION.CLOSE_POPUP: Close(); break;
            case EVENT_POPUP_BUTTON_ACTION.CALL_BACK: CallBack(); break;
            case EVENT_POPUP_BUTTON_ACTION.OPEN_POPUP: OpenPopup(); break;
            case EVENT_POPUP_BUTTON_ACTION.OPEN_SHOP_SALE_PACK: OpenSale(); break;
        }
    }

    void BuyProduct()
    {
        if (this["product_id"] is { Length: > 0 } product) Buy(product, Close);
        else Close();
    }

    protected override Goods GoodsOf(List<GameRewardItem> rewards) => new(rewards, GoodsKind.ServerOffer, PopupId, Key: SuccessKey);

    void OpenAddress()
    {
        if (this["web_url"] is { Length: > 0 } address) UIUtils.forceOpenURL(address);
        Close();
    }

    void ClaimReward()
    {
        if (string.IsNullOrEmpty(this["reward"]))
        {
            Close();
            return;
        }
        // On null, ReadReward has already closed the window. Reading before the request means that
        // a claim is not spent on a reward that cannot be granted.
        if (ReadReward() is not { } rewards) return;
        UIUtils.ShowLoadIndicator();
        APIExtensions.SendPostAPI(new APIEventPopupClaim(PopupId, this["reward_code"] ?? "") { Gift = rewards }, reply =>
        {
            UIUtils.HideLoadIndicator();
            if (reply.IsSucessRequest()) Grant(rewards);
            else ShowTip(reply.msg);
        }, (_, _) => ShowTip(""));
    }

    void Grant(List<GameRewardItem> rewards)
    {
        UIUtils.CreatRewardBox(new() { rewards = rewards, onClaim = Close }, Report(TRACK_EVENT_NAME.EVENT_POPUP_CLAIM));
        // Puts the popup among the answered ones, so the map's chain does not choose it again when
        // the closed reward box closes this window.
        EventPopupManager.Instance.MarkAnswered(Window.data);
        GameAnalytics.TrackEvent("EVENT_POPUP_CLAIM_REWARD", new() { ["des"] = PopupId, ["item_id"] = $"event_popup_{PopupId}" });
    }

    void ShowTip(string term)
    {
        // The reply may come after the window is gone, when there is no node to attach a tip to.
        // An empty term becomes the general error text.
        if (Alive) TipText.Create(Node, TipDirection.Up, term == "" ? "unexpected_error" : term);
    }

    void CallBack()
    {
        string data = this["callback_data"] ?? "{}";
        Log.Info("SendEventPopupCallBack : " + data);
        APIExtensions.SendPostAPI(new APIEventPopupCallback(data, PopupId), null, null);
        Close();
    }

    /// <summary>The name comes from a download, so only the game's own popups are accepted.</summary>
    void OpenPopup()
    {
        // The name is checked first, so an unknown one leaves this window open. HandOver is
        // evaluated as an argument and therefore closes this window before the next opens.
        if (this["popup"] is { } name && UIConstants.All.Contains(name))
            PopupManager.Instance.OpenPopup(name, hideCallBack: Window.HandOver());
    }

    void OpenSale()
    {
        // Restarting the chain here could open another popup along with the shop.
        Window.OnHide(checkAutoPopupList: false);
        UIUtils.OpenShop(hideShowMoreBtn: true, scrollToIapItem: true);
    }
}
