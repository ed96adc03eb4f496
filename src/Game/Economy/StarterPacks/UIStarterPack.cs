/*
 * Init fills the popup from one offer and schedules the rewards and the price to appear later. It
 * must run first, since Buy, Grant and ReportFailure read the offer and data it stores. Buy hands
 * the sale to IAPManager, which calls back Grant or ReportFailure.
 */
using GamePlay;
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Drawing;

/// <summary>Shows a starter pack piece by piece: its picture, its rewards, its price.</summary>
public sealed class UIStarterPack : PackPopup
{
    const float RewardsAfter = 1, PriceAfter = 1.3f, Drop = 200, DropSeconds = .15f;

    public Label txtTitle = null!;
    public Image imgStage = null!, imgPack = null!;
    public Node panelPrice = null!;

    StarterPackOffer offer = null!;
    StarterPackData data = null!;

    public void Init(StarterPackOffer offer)
    {
        this.offer = offer;
        // Data is null for a hotel without a row; StarterPackManager.Open checks this before it
        // opens the popup.
        data = offer.Data!;
        // Without a name in the row, a term is built: the welcome pack of hotel 3 gives
        // "StarterPack/welcome_pack3".
        string title = data.pack_name != "" ? data.pack_name : $"StarterPack/{offer.Name}_pack{offer.HotelId}";
        txtTitle.SetTextI18n(title, "HOTEL_NAME", HotelUtils.GetHotelNameI18n(offer.HotelId));
        txtSale.SetTextI18n("StarterPack/sale", "SALE", data.sale);
        imgStage.Picture = "stage_" + offer.Name;
        imgPack.Picture = "starter_" + offer.Name;
        txtPriceOld.ShowBeforeSale(data.productId, data.sale);
        ShowPack(data.productId, data.rewards, offer.GetTimeLeft);

        rewardRoot.Node.Active = false;
        panelPrice.Active = false;
        this.InvokeSafe(ShowRewards, RewardsAfter);
        this.InvokeSafe(DropPrice, PriceAfter);
    }

    void ShowRewards()
    {
        rewardRoot.Node.Active = true;
        AudioManager.Instance.PlayAudio(AudioConstant.Open_Gift);
    }

    /// <summary>
    /// Reads the resting place before lifting the panel by Drop, so that the move ends there.
    /// </summary>
    void DropPrice()
    {
        var place = panelPrice.At;
        panelPrice.At += new Vector2(0, Drop);
        panelPrice.Active = true;
        panelPrice.MoveAtTo(place, DropSeconds);
    }

    /// <summary>
    /// The goods carry hotel and pack type as numbers, from which Goods.RecordSale rebuilds the
    /// offer if the purchase is delivered later.
    /// </summary>
    protected override void Buy() => IAPManager.Instance.BuyProduct(
        data.productId, Grant, ReportFailure, data.price, "STARTER_PACK", "STARTER_PACK_" + GamePlayManager.currentHotel,
        new(data.rewards, GoodsKind.StarterPack, offer.HotelId, (int)offer.Type));

    void Grant()
    {
        UIUtils.CreatRewardBox(new() { rewards = data.rewards, hotelId = -1, onClaim = CloseIfOpen }, new()
        {
            ["change_type"] = TRACK_EVENT_NAME.BUY_STARTER_PACK,
            ["detail"] = offer.Type.ToString(),
            ["location"] = "Map",
            ["item_id"] = "starter_pack_" + GamePlayManager.currentHotel,
        });
        // Marks the pack bought within the grant, before IAPManager saves and completes the
        // purchase. If an exception comes earlier, the pack stays unbought and the purchase is
        // held.
        offer.OnBuy();
    }

    void ReportFailure(PurchaseFailure reason) =>
        GameAnalytics.TrackEvent("BUY_IAP_FAILED", new() { ["detail"] = data.productId, ["des"] = reason.ToString() });
}
