/*
 * Moves the game's clock to the days on which the sale, the news and the Easter offer are on, and
 * takes each from its popup to its map button. The three steps share one save and only go forward
 * in time, so their order is fixed. Restarts matter throughout, because popups and buttons are
 * checked against what a new start shows.
 */
namespace Lobbyhop.Bot;

/// <summary>The sale and the announcement that the server's packs bring, and the Easter offer.</summary>
sealed class ServerPopupsTour : Tour
{
    static readonly DateTime saleDay = new(2026, 3, 7, 12, 0, 0, DateTimeKind.Local);
    static readonly DateTime easterDay = new(2027, 3, 28, 12, 0, 0, DateTimeKind.Local);

    protected override void Play()
    {
        Begin(new() { Won = 38, Date = saleDay }, clearMap: false);
        // A first start has no account yet when it asks for the popups.
        Game.ClearMap();
        Game.Restart();
        VisitSale();
        ClaimNews();
        BuyEasterOffer();
    }

    void VisitSale()
    {
        Expect("Sale", Game.ClearUntil<EventPopupController>().popupName);
        Tap("btnSetting");
        Picture("sale");
        Game.ClearMap();
        Picture("sale_button");
        Tap("btnSale", "Sale/btnShop");
        Game.WaitFor<ShopController>();
        Check(EventPopupManager.Instance.GetTimeEventBuy2Get1Remaining() > 0);
        Expect(1, Stage.FindAll<IAPItem>().Count(static cell => cell.saleEventRoot.Active));
        Expect(1, Stage.FindAll<BundleItem>().Count(static cell => cell.saleEventRoot.Active));
        Picture("shop");

        Game.Restart();
        Game.ClearMap();
        Check(!Game.CanTap("btnSale"));
        // The event is still active although its button has gone, so the two are checked
        // separately.
        Check(EventPopupManager.Instance.cacheHasEventActive);
    }

    void ClaimNews()
    {
        // Staying away for four days passes the end of the sale; the popup for the news is
        // expected only at the start after that.
        Game.Restart(after: TimeSpan.FromDays(4));
        Game.ClearMap();
        Game.Restart();
        Expect("News", Game.ClearUntil<EventPopupController>().popupName);
        Picture("news");
        Game.ClearMap();
        Check(!EventPopupManager.Instance.cacheHasEventActive);
        int gems = CurrencyManager.GetGem();
        Tap("btnNews", "btnGift");
        Game.TakeRewards();
        Expect(gems + 10, CurrencyManager.GetGem());
        Game.ClearMap();
        // The gift can be opened again but pays only once, so the sum below stays at gems + 10.
        Tap("btnNews", "btnGift");
        Picture("claimed_before");
        Expect(gems + 10, CurrencyManager.GetGem());

        Game.Restart();
        Game.ClearMap();
        Check(!Game.CanTap("btnNews"));
    }

    void BuyEasterOffer()
    {
        // The span is measured from the game's own clock, so it lands on easterDay however long
        // the steps before have taken.
        Game.Restart(after: easterDay - Game.Time.LocalNow);
        Game.ClearUntil<UIEasterDayOffer>();
        Picture("easter");
        Game.ClearMap();
        int gems = CurrencyManager.GetGem();
        Tap("btnEasterDay");
        Game.Buy("UIEasterDay/btnBuy");
        Game.TakeRewards();
        Game.Run(1);
        Expect(gems + 1000, CurrencyManager.GetGem());
        Check(UIMap.IsFree() && !Game.CanTap("btnEasterDay"));
    }
}
