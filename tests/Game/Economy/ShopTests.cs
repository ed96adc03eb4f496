/*
 * Opens the shop and its small offer on a full interface and reads back which cells are on the
 * stage and what a purchase leaves in the wallet. The tests change the rows held by TableManager
 * before they open anything, because the lists are built from them. Bundles and Packs then give
 * the ids in the order in which the cells stand.
 */
namespace Lobbyhop.Tests;

public sealed class ShopTests : IDisposable
{
    readonly InterfaceGame game = new();

    public void Dispose() => game.Dispose();

    static TableManager Tables => TableManager.Instance;
    /// <summary>
    /// Both lists are lazy and search the stage again whenever they are read, so they show its
    /// state at that moment.
    /// </summary>
    IEnumerable<int> Bundles => game.Stage.FindAll<BundleItem>().Select(cell => cell.data.id);
    /// <summary>
    /// A card has room for two packs. When their number is odd the unused half is still a cell,
    /// only with its root switched off, and must not be counted.
    /// </summary>
    IEnumerable<int> Packs => game.Stage.FindAll<IAPItem>().Where(cell => cell.itemRoot.Active).Select(cell => cell.data.id);

    /// <summary>
    /// The rows test the edges at 80 and 170 missing gems. Below 80 packs 1 and 2 are shown, which
    /// are the sixth and fifth from the end of a table of six.
    /// </summary>
    [Theory]
    [InlineData(79, 1, 2)]
    [InlineData(80, 2, 3)]
    [InlineData(169, 2, 3)]
    [InlineData(170, 3, 4)]
    [InlineData(5500, 3, 4)]
    public void The_small_offer_has_the_packs_of_its_band_or_the_sixth_and_fifth_from_the_end(int missing, int first, int second)
    {
        UIUtils.OpenSmallIAP(missing);
        Assert.Equal([first, second], Packs);
    }

    [Fact]
    public void Of_two_bands_that_fit_the_later_wins_and_one_with_an_unknown_pack_is_skipped()
    {
        Tables.tableIAPSmall.configs.Add(new() { type = -1, check_pack1 = 3, check_pack2 = 4, show_pack1 = 6, show_pack2 = 5 });
        // This row is later still and would show pack 1 twice, but there is no pack 99, so the row
        // before it decides.
        Tables.tableIAPSmall.configs.Add(new() { type = -1, check_pack1 = 3, check_pack2 = 99, show_pack1 = 1, show_pack2 = 1 });
        UIUtils.OpenSmallIAP(50);
        Assert.Equal([6, 5], Packs);
    }

    [Fact]
    public void What_is_still_locked_is_not_listed_and_an_odd_pack_has_a_card_to_itself()
    {
        // The reversed table shows that the list keeps the order of its rows instead of sorting by
        // id.
        Tables.tableBundleItem.configs.Reverse();
        // A seventh pack leaves one without a partner.
        Tables.tableIAPItem.configs.Add(new() { id = 9, image = "gem", rewards = [new(RewardType.Gem, 1)] });
        UIUtils.OpenShop();
        game.Run(1);
        Assert.Equal([4, 3], Bundles);
        // Two bundles are listed at first, and the others follow only on request.
        ShopController.Instance!.bundleController.ShowMore();
        game.Run(2);
        Assert.Equal([4, 3, 2, 1], Bundles);
        Assert.Equal([1, 2, 3, 4, 5, 6, 9], Packs);
    }

    [Fact]
    public void A_boosters_hint_moves_to_another_one_and_goes_at_the_second_tap()
    {
        UIUtils.OpenShop(tab: SHOP_TAB.BOOST);
        game.Run(1);
        var cells = game.Stage.FindAll<BoostItem>().ToList();
        cells[0].btnInfor.Click();
        cells[1].btnInfor.Click();
        // Single also proves that the first booster's hint has gone, since two hints would make it
        // throw.
        Assert.Equal(I18nExtension.GetTextI18n("back_pack_des3"), game.Stage.FindAll<HintText>().Single().txtMsg.Text);
        cells[1].btnInfor.Click();
        Assert.Empty(game.Stage.FindAll<HintText>());
    }

    [Fact]
    public void A_purchase_is_granted_also_when_the_shop_has_gone_meanwhile()
    {
        UIUtils.OpenShop();
        game.Run(1);
        int gems = CurrencyManager.GetGem();
        game.Stage.Find<IAPItem>()!.btnBuy.Click();
        // The popups are closed before any frame could bring the store's answer, so the grant must
        // not depend on a living shop.
        PopupManager.Instance.CloseAllPopups();
        game.Run(2);
        game.Tap(game.Stage.Find<UIGameReward>()!.btnClaim);
        game.Run(3);
        Assert.Equal(gems + 80, CurrencyManager.GetGem());
    }

    [Fact]
    public void The_dearest_bundle_adds_all_its_unlimited_hearts_to_those_that_are_running()
    {
        var bundle = Tables.tableBundleItem.configs.MaxBy(row => row.price)!;
        GameUtils.SaveListGameRewardItem(bundle.rewards, raiseEvent: false);
        GameUtils.SaveListGameRewardItem(bundle.rewards, raiseEvent: false);
        // Each grant holds 72 hours, and the second is added to the first instead of replacing it.
        // Dividing by 3600.0 keeps the fractions of an hour.
        Assert.Equal(2 * 72, HeartManager.GetUnlimitTime() / 3600.0, precision: 2);
    }
}
