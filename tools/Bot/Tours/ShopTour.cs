/*
 * Plays three games in turn, each started by Begin, and compares gems, boosters, rubies and pack
 * cells with fixed numbers after each purchase. In the first game the steps lean on one another:
 * 25 gems are too few for a genie, the small offer raises them to 105, and the same button then
 * buys it. BuyRubies and BuyTwoGetOne need their own saves, so they come last. Pay stops once the
 * store has been paid, while Buy also takes the rewards.
 */
using Lobbyhop.Host.Device;

namespace Lobbyhop.Bot;

/// <summary>Gems, a bundle and boosters bought in the shop, purchases that come to nothing, the small offer and the sale.</summary>
sealed class ShopTour : Tour
{
    static int Gems => CurrencyManager.GetGem();
    static TableManager Tables => TableManager.Instance;

    /// <summary>
    /// Covers the whole stage and keeps the order of the cells found, so the expected strings check
    /// order as well as presence.
    /// </summary>
    IEnumerable<int> Packs => Stage.FindAll<IAPItem>().Where(static cell => cell.itemRoot.Active).Select(static cell => cell.data.id);

    protected override void Play()
    {
        Begin(new() { Won = 13, Gems = 25 });
        OpenShop();
        Picture("first_look");
        Expect("1 2 3", string.Join(' ', Packs));
        BuyNothing();
        BuyBoosterWithSmallOffer();
        BuyGemsAndBundle();
        Tap("UIShop/btnClose");
        Game.WaitUntil(() => ShopController.Instance == null);
        BuyRubies();
        BuyTwoGetOne();
    }

    void OpenShop()
    {
        Tap("btnShop");
        Game.Run(1);
    }

    void BuyNothing()
    {
        Tap("iapItem/btnBuy");
        Picture("store");
        Tap("btnStoreCancel");
        Game.WaitFor<UIPurchaseCancel>();
        Picture("cancelled");
        Tap("btnOK");

        // The failure has to be set before the purchase starts. The balance must still be the 25
        // gems that Begin gave.
        Game.Store.NextFailure = PurchaseFailure.PaymentDeclined;
        Game.Buy("iapItem/btnBuy");
        Expect(25, Gems);
        // Single throws if a second popup is still open, so the shop must be the only one left
        // after the failure.
        Check(Game.Popups.Single() is ShopController { purchaseRemoveAds.Active: true });
    }

    void BuyBoosterWithSmallOffer()
    {
        Tap("btnBoost");
        Game.Run(1);
        var (genie, rocket) = (Booster(BoostType.Genie), Booster(BoostType.Rocket));
        Game.Tap(genie.btnInfor);
        Picture("boosters");
        Game.Tap(rocket.btnBuyDis);
        Picture("locked");
        Tap("btnYes");

        // Read before the first tap on the genie, which has to end in the small offer and not in a
        // purchase.
        int owned = CurrencyManager.GetBoosterQuantity(BoostType.Genie);
        Game.Tap(genie.btnBuy);
        Game.WaitFor<IAPSmallController>();
        Picture("small_offer");
        Expect("1 2", string.Join(' ', Packs));
        Game.Buy("UISmallIAP/btnBuy");
        Game.TakeRewards();
        // 25 + 80 = 105 gems with the booster count unchanged: the top-up must not carry out the
        // genie purchase that was turned down before.
        Expect((25 + 80, owned), (Gems, CurrencyManager.GetBoosterQuantity(BoostType.Genie)));
        Tap("UISmallIAP/btnViewMore");
        Expect(SHOP_TAB.GEM, ShopController.Instance!.tab);

        Tap("btnBoost");
        Game.Tap(genie.btnBuy);
        // Cost and quantity come from the table, so new prices need no change here as long as a
        // genie is out of reach with 25 gems and within reach with 105.
        var row = Tables.tableBooster.GetBoostData(BoostType.Genie)!;
        Expect((25 + 80 - row.cost_shop, owned + row.quantity_shop), (Gems, CurrencyManager.GetBoosterQuantity(BoostType.Genie)));
        Check(genie.txtYouHave.Text.Contains($"{owned + row.quantity_shop}"));
    }

    BoostItem Booster(BoostType type) => Stage.FindAll<BoostItem>().Single(cell => cell.Type == type);

    void BuyGemsAndBundle()
    {
        Tap("btnGem", "btnViewMore");
        Game.Run(1.5f);
        Picture("bundles");
        Expect("1 2 3 4 5 6", string.Join(' ', Packs));

        int gems = Gems, staff = CurrencyManager.GetBoosterQuantity(BoostType.SuperStaff);
        Game.Buy("bundleItem/btnBuy");
        Game.Run(2);
        Picture("bundle_bought");
        Game.TakeRewards();
        Expect((gems + 250, staff + 3), (Gems, CurrencyManager.GetBoosterQuantity(BoostType.SuperStaff)));
        Check(!ShopController.Instance!.purchaseRemoveAds!.Active);

        Buy(pack: 6);
        Picture("packs");
        // The three purchases are the small offer, the bundle and pack 6; the cancelled and the
        // declined one must not count.
        Expect((gems + 250 + 5500, 3), (Gems, DataManager.Get().currency.TotalBuyIAP));
    }

    /// <summary>
    /// Looked up afresh on each call. Single throws unless exactly one active cell has the id, so
    /// hidden cells with the same id have to be filtered out.
    /// </summary>
    IAPItem Cell(int pack) => Stage.FindAll<IAPItem>().Single(cell => cell.itemRoot.Active && cell.data.id == pack);

    /// <summary>
    /// Leaves the rewards on the screen, so that a caller can check the balance before they are
    /// taken.
    /// </summary>
    void Pay(int pack)
    {
        Game.Tap(Cell(pack).btnBuy);
        Tap("btnStoreBuy");
    }

    void Buy(int pack)
    {
        Pay(pack);
        Game.TakeRewards();
    }

    void BuyRubies()
    {
        Begin(new() { Hotel = 2, Won = 6 });
        UIUtils.OpenShop(showMiniGamePack: true);
        Game.Run(2);
        Picture("rubies");
        int rubies = DataMiniGame.GetNumRuby();
        Buy(pack: 8);
        Expect(rubies + 5000, DataMiniGame.GetNumRuby());
    }

    void BuyTwoGetOne()
    {
        // The fixed day makes the sale independent of when the tour runs, and zero gems make each
        // later balance a plain multiple of 170.
        Begin(new() { Won = 38, Gems = 0, Date = new(2026, 3, 7, 12, 0, 0, DateTimeKind.Local) });
        // A first start has no account yet when it asks for the sales.
        Game.Restart();
        Game.ClearMap();
        OpenShop();
        Buy(pack: 2);
        Picture("sale");
        Expect((170, "1/2"), (Gems, Cell(2).txtCurrentBuyCount.Text));
        Tap("UIShop/btnClose");
        Game.ClearMap();

        UIUtils.OpenSmallIAP(150);
        Game.Run(1);
        Picture("small_sale");
        Pay(pack: 2);
        // Checked before the rewards are taken: 170 from the first purchase, 170 from this one and
        // 170 for the free pack must already be booked.
        Expect(3 * 170, Gems);
        Game.TakeRewards();
        Game.WaitFor<UIGameReward>();
        Game.Run(1.5f);
        Picture("gift");
        Game.TakeRewards();
        Buy(pack: 2);
        // The purchase after the gift adds a single 170, which makes 680. Pack 2 has used up its
        // sale, while pack 3 still shows its own.
        Expect((4 * 170, false, true), (Gems, Cell(2).salex2Root.Active, Cell(3).salex2Root.Active));
    }
}
