using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>Sells one pack of the tulip event.</summary>
public sealed class UITulipPack : UIPopup
{
    public Button btnBuy = null!;
    public StorePrice txtPrice = null!, txtPriceOld = null!;
    public Label txtSale = null!;
    public RewardList rewards = null!;
    public Countdown timer = null!;

    TulipPackData pack = new();

    protected override void InitEvents() => btnBuy.AddListener(OnClickBtnBuy);

    public void Init(TulipPackData data)
    {
        pack = data;
        txtSale.SetTextI18n("TulipEvent/iap_pack_popup_sale", "SALE", pack.sale);
        rewards.Show(pack.reward);
        txtPrice.Show(pack.product_id);
        txtPriceOld.ShowBeforeSale(pack.product_id, pack.sale);
        timer.Show(EventTulip.APIManager.GetTimeRemainEvent, () => timer.Node.Active = false);
    }

    void OnClickBtnBuy()
    {
        if (!GameUtils.HasInternet())
        {
            UIUtils.NoInternetConnection();
            return;
        }
        int eventId = EventTulip.APIManager.eventData?.id ?? 0;
        IAPManager.Instance.BuyProduct(pack.product_id, () => Grant(eventId), null, pack.product_price, "TULIP_PACK", $"TULIP_PACK_{eventId}");
    }

    void Grant(int eventId)
    {
        TulipPackManager.SetBuyPackId(eventId, pack.id);
        UIUtils.CreatRewardBox(new() { rewards = pack.reward, hotelId = -1, onClaim = Close },
            new() { ["change_type"] = "BUY_TULIP_PACK", ["location"] = "Map", ["item_id"] = "tulip_" + pack.product_id });
    }

    void Close()
    {
        if (Alive) OnHideAnimation();
    }
}
