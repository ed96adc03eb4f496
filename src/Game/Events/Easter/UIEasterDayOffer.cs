/*
 * Presents the season's offer from its table and sells it. Buy hands the product to IAPManager
 * together with Grant, which opens the reward box and marks the offer as bought, so that its
 * button disappears.
 */
using Lobbyhop.Host.Drawing;

public sealed class UIEasterDayOffer : OfferPopup
{
    public Label txtSale = null!;
    public Countdown timerRoot = null!;
    public RewardList rewardRoot = null!;

    static TableEasterDay Offer => TableManager.Instance.tableEasterDay;

    public override void OnShow()
    {
        base.OnShow();
        txtPrice.Show(Offer.product_id);
        txtSale.SetTextI18n("easter_day_sale", "SALE", Offer.sale);
        rewardRoot.Show(Offer.reward);
        // At zero only the timer is hidden; the popup stays open.
        timerRoot.Show(EasterDayManager.GetTimeRemaining, () => timerRoot.Node.Active = false);
    }

    protected override void Buy() => IAPManager.Instance.BuyProduct(Offer.product_id, Grant, null, Offer.price,
        "EASTER_DAY", "EASTER_DAY_" + Offer.product_id, new(Offer.reward, GoodsKind.EasterOffer));

    void Grant()
    {
        UIUtils.CreatRewardBox(new() { rewards = Offer.reward, onClaim = CloseIfOpen });
        // Saved at once, without waiting for the player to claim the box.
        EasterDayManager.OnBuy();
    }
}
