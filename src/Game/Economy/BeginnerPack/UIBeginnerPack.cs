/*
 * Presents the beginner pack and sells it. Init fills the popup from the table, Buy starts the
 * purchase with Grant as its callback, and Grant opens the reward box and marks the pack as
 * bought. The show type is kept from Init for Grant's report.
 */
using GamePlay;

public sealed class UIBeginnerPack : PackPopup
{
    POPUP_SHOW_TYPE show_type;

    static TableBeginnerPack Pack => BeginnerPackManager.Table;

    public void Init(POPUP_SHOW_TYPE show_type)
    {
        this.show_type = show_type;
        txtSale.SetTextI18n("beginner_pack_sale", "SALE", Pack.sale);
        // At a sale of 50 the price is divided by 0.5, so 4.99 gives an old price of 9.98.
        txtPriceOld.Show(Pack.product_id, OldPrice);
        ShowPack(Pack.product_id, Pack.reward, BeginnerPackManager.GetTimeRemaining);
    }

    /// <summary>Unlike <see cref="IAPManager.GetIAPDataSale"/>, it shows cents whenever the old price has some.</summary>
    public static string OldPrice(IAPData product) =>
        (product with { localizedPrice = product.localizedPrice / (decimal)(1 - Pack.sale / 100f) }).price;

    protected override void Buy() => IAPManager.Instance.BuyProduct(Pack.product_id, Grant, null, Pack.price,
        "BEGINNER_PACK", "BEGINNER_PACK_" + GamePlayManager.currentHotel, new(Pack.reward, GoodsKind.BeginnerPack));

    void Grant()
    {
        UIUtils.CreatRewardBox(new() { rewards = Pack.reward, onClaim = CloseIfOpen }, new()
        {
            ["change_type"] = TRACK_EVENT_NAME.BUY_BEGINNER_PACK,
            ["location"] = "Map",
            ["detail"] = Pack.product_id,
            ["des"] = show_type.ToString(),
        });
        // From here on the map button stays hidden and the automatic popup is skipped.
        BeginnerPackManager.OnBought();
    }
}
