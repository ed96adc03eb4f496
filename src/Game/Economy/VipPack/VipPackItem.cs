/*
 * Draws one VIP pack and carries out its purchase and its claims. Init has to come first, since it
 * sets the data that the other methods read; it also wires the buttons and starts the repeated
 * UpdateUi. UpdateUi picks one of three buttons from the state that VipPackManager keeps, and the
 * click handlers change that state through OnBuy and OnClaim before they open a reward box.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>One VIP pack in the popup: for sale, ready to claim, or waiting for its next claim.</summary>
public sealed class VipPackItem : Component
{
    public Button btnBuy = null!, btnGetNow = null!, btnGetNowDis = null!;
    public StorePrice txtPrice = null!;
    public Node timerRoot = null!;
    public Label txtTime = null!, txtTimeNextClaim = null!, txtSale = null!, txtDaily = null!;
    public RewardItem instantReward = null!, dailyReward = null!, totalReward = null!;

    VipPackData data = null!;
    /// <summary>
    /// True from a claim until its reward box calls back. The last claim ends the period, and
    /// without this flag the next refresh would offer the pack for sale while the box is still
    /// open.
    /// </summary>
    bool waitForClaimGiftBox;

    public void Init(VipPackData data)
    {
        this.data = data;
        // There is one card for each kind of reward, so only the first entry of each list is
        // shown, and an empty list throws here.
        instantReward.SetData(data.instant_reward[0]);
        dailyReward.SetData(data.daily_reward[0]);
        totalReward.SetData(data.total_reward[0]);
        txtDaily.SetTextI18n("vip_pack_daily", "NUM", data.total_claim);
        txtSale.SetTextI18n("vip_pack_sale_text", "NUM", data.sale);
        txtPrice.Show(data.product_id);

        btnBuy.AddListener(OnClickBtnBuy);
        btnGetNow.AddListener(OnClickBtnGetNow);
        btnGetNowDis.AddListener(OnClickBtnGetNowDis);
        UpdateUi();
        this.InvokeRepeatingSafe(UpdateUi, 1, 1);
    }

    public void UpdateUi()
    {
        // Without server time the saved dates cannot be judged, so this comes before the check of
        // the period. VipPackManager does not clear the bought mark when a period ends, so a pack
        // that has run out also lands here until server time is back.
        if (VipPackManager.IsBuy(data.id) && !TimeUtils.useServerTime)
        {
            Show(btnGetNowDis, withTimer: false);
            txtTimeNextClaim.Text = I18nExtension.GetTextI18n("vip_pack_get_now");
        }
        else if (VipPackManager.IsRunning(data))
        {
            Show(VipPackManager.CanClaim(data) ? btnGetNow : btnGetNowDis, withTimer: true);
            txtTimeNextClaim.Text = GameUtils.GetTimeStringFormat(VipPackManager.GetTimeNextClaim(data.id));
            txtTime.Text = GameUtils.GetTimeStringFormat(VipPackManager.GetTimeRemaining(data.id));
        }
        else if (!waitForClaimGiftBox) Show(btnBuy, withTimer: false);
    }

    void Show(Button button, bool withTimer)
    {
        btnBuy.Node.Active = button == btnBuy;
        btnGetNow.Node.Active = button == btnGetNow;
        btnGetNowDis.Node.Active = button == btnGetNowDis;
        timerRoot.Active = withTimer;
    }

    void OnClickBtnBuy()
    {
        GameAnalytics.TrackEvent("VIP_PACK_BUY_CLICK", new() { ["detail"] = data.id });
        if (UIUtils.RequireInternet()) IAPManager.Instance.BuyProduct(data.product_id, Grant, null, data.price,
            "VIP_PACK", "VIP_PACK_" + data.id, new(data.instant_reward, GoodsKind.VipPack, Pack: data.id));
    }

    void Grant()
    {
        // Runs when the purchase succeeds, perhaps after the popup has closed. The period is saved
        // and the reward box opened regardless; only the redraw needs a living node.
        VipPackManager.OnBuy(data);
        UIUtils.CreatRewardBox(new() { rewards = data.instant_reward }, Report(TRACK_EVENT_NAME.BUY_VIP_PACK));
        if (Alive) UpdateUi();
    }

    void OnClickBtnGetNow()
    {
        // The button is only refreshed once a second.
        if (!VipPackManager.CanClaim(data)) return;
        // Saving the claim first moves the next one a whole interval on, so a second tap before
        // the refresh is stopped by the check above.
        VipPackManager.OnClaim(data);
        waitForClaimGiftBox = true;
        UIUtils.CreatRewardBox(new() { rewards = data.daily_reward, onClaim = () => waitForClaimGiftBox = false },
            Report(TRACK_EVENT_NAME.VIP_PACK_CLAIM));
    }

    void OnClickBtnGetNowDis()
    {
        if (!TimeUtils.useServerTime) UIUtils.ShowMsgBox(new() { title = "vip_pack_infor_title", message = UIUtils.NoServer, yesText = "OK" });
        else PopupManager.Instance.OpenPopup<UIVipPackInfor>(UIConstants.UIVipPackInfor, popup => popup.Init(data));
    }

    static Dictionary<string, object> Report(TRACK_EVENT_NAME changeType) => new() { ["change_type"] = changeType, ["location"] = "Map" };
}
