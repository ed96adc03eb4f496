/// <summary>Sells one pack of the tulip event.</summary>
public sealed class UITulipPack : PackPopup
{
    TulipPackData pack = new();

    public void Init(TulipPackData data)
    {
        // Kept for Buy and Grant, which run later.
        pack = data;
        txtSale.SetTextI18n("TulipEvent/iap_pack_popup_sale", "SALE", pack.sale);
        txtPriceOld.ShowBeforeSale(pack.product_id, pack.sale);
        timerRoot.interval = .9f;
        // The time is passed as a method, so it can be read anew while the popup is open.
        ShowPack(pack.product_id, pack.reward, EventTulip.APIManager.GetTimeRemainEvent);
    }

    protected override void Buy()
    {
        // Fixed before the purchase starts, so Grant marks the pack for the round it was bought in
        // even if eventData changes meanwhile; 0 when there is no round.
        int round = EventTulip.APIManager.eventData?.id ?? 0;
        IAPManager.Instance.BuyProduct(pack.product_id, () => Grant(round), null, pack.product_price, "TULIP_PACK", $"TULIP_PACK_{round}",
            new(pack.reward, GoodsKind.TulipPack, round, pack.id));
    }

    void Grant(int eventId)
    {
        // Once marked, the pack is no longer offered in this round, and GetAvailablePackData goes
        // on to the one after it.
        TulipPackManager.SetBuyPackId(eventId, pack.id);
        UIUtils.CreatRewardBox(new() { rewards = pack.reward, hotelId = -1, onClaim = CloseIfOpen },
            new() { ["change_type"] = TRACK_EVENT_NAME.BUY_TULIP_PACK, ["location"] = "Map", ["item_id"] = "tulip_" + pack.product_id });
    }
}
