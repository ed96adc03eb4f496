/*
 * Sells the first two configured packs. Each button leads to Buy, which starts the store purchase
 * and passes Grant as the callback that hands over the goods. Refresh redraws both cards from the
 * saved state, when the page is enabled and again after a grant.
 */
using Lobbyhop.Host.Drawing;

namespace EventHalloween;

/// <summary>Two packs of candy. The second also doubles every later candy, and is sold once a round.</summary>
public sealed class CandyShop : Component
{
    public CandyPackCard iap1 = null!, iap2 = null!;
    public Label txtBuyLimit = null!;

    static DataHalloween Saved => DataManager.Get().halloween;
    static List<IapPack> Packs => APIManager.Config.iapPacks;

    protected override void OnStart()
    {
        // Reports know the first pack by this spelling, with a zero.
        iap1.btnBuy.AddListener(() => Buy(Packs[0], "HALLOWEEN_IAP1", TRACK_EVENT_NAME.BUY_IAP1_HALL0WEEN, doublesCandy: false));
        iap2.btnBuy.AddListener(() => Buy(Packs[1], "HALLOWEEN_IAP2", TRACK_EVENT_NAME.BUY_IAP2_HALLOWEEN, doublesCandy: true));
    }

    protected override void OnEnable() => Refresh();

    void Refresh()
    {
        bool open = APIManager.HasTilesInPlay();
        iap1.Show(Packs[0], open);
        iap2.Show(Packs[1], open && !Saved.DoubleCandy);
        txtBuyLimit.SetTextI18n("Halloween/buy_limit", "LIMIT", Saved.DoubleCandy ? 0 : 1);
    }

    void Buy(IapPack pack, string code, TRACK_EVENT_NAME changeType, bool doublesCandy)
    {
        var goods = new Goods(pack.rewards, doublesCandy ? GoodsKind.DoubleCandy : GoodsKind.Candy);
        if (UIUtils.RequireInternet()) IAPManager.Instance.BuyProduct(pack.productId, Grant, null, pack.price, code, code, goods);

        void Grant()
        {
            // Must be set before Refresh, which reads it to take the second pack off sale and to
            // show a limit of 0 instead of 1.
            if (doublesCandy) Saved.DoubleCandy = true;
            UIUtils.CreatRewardBox(new() { rewards = pack.rewards },
                new() { ["change_type"] = changeType, ["detail"] = pack.productId, ["location"] = GameAnalytics.GetTrackingLocation() });
            // The purchase may finish after the popup is gone; the grant still happens, but there
            // are no cards left to redraw.
            if (Alive) Refresh();
        }
    }
}
