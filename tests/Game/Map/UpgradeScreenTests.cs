/*
 * Drives the upgrade screen by its buttons and by the calls a tutorial makes, and checks levels,
 * coins and gems afterwards. Open sets the purse, goes to the map and selects the juice machine,
 * whose second level costs 150 coins. Buying only starts a delivery; the claim popup then hands
 * the item over.
 */
namespace Lobbyhop.Tests;

public sealed class UpgradeScreenTests : IDisposable
{
    const int JuiceMachine = 1, FirstRoom = 3;

    readonly MapGame game = new(level: 9);

    public void Dispose() => game.Dispose();

    static UpgradeModel Saved(int item) => MapGame.Hotel(1).upgrade.GetModel(item);

    void Open(int coins, int gems)
    {
        MapGame.Hotel(1).Coins = coins;
        // The money is set before the map and the screen open, so both start out with the right
        // amounts.
        CurrencyManager.SetGem(gems, true, null);
        game.Arrive();
        UIUtils.OpenUpgrade();
        game.Run(1);
        UpgradeController.Instance!.AutoSelectItem(JuiceMachine);
    }

    [Fact]
    public void What_is_bought_is_handed_over_once_and_counts_from_then_on()
    {
        Open(coins: 200, gems: 0);
        var announced = new List<int>();
        // Subscribed once the screen is open, so the list holds only what buying and claiming
        // announce: two events for the machine, altogether.
        EventManager.Subscribe<UpgradeItemEvent>(this, e => announced.Add(e.id));
        game.Click("btnUpgrade");
        // 200 coins less the price of 150 leave 50.
        Assert.Equal((2, 50), (Saved(JuiceMachine).level, MapGame.Hotel(1).Coins));

        game.Run(6);
        Assert.True(MapGame.IsOpen(UIConstants.UIUpgradeClaim));
        game.Click("btnClaim");
        game.Run(2);
        Assert.False(MapGame.IsOpen(UIConstants.UIUpgradeClaim));
        Assert.Equal(1, Saved(JuiceMachine).claim_dv);
        Assert.Equal([JuiceMachine, JuiceMachine], announced);
        Assert.Equal(2.5f, UpgradeManager.GetUpgradeData("juice_machine")!.productionTime);
    }

    [Theory]
    [InlineData(100, 5, 2, 0, 4)]
    [InlineData(100, 0, 1, 100, 0)]
    public void Gems_make_up_for_missing_coins_if_there_are_enough(int coins, int gems, int level, int coinsLeft, int gemsLeft)
    {
        Open(coins, gems);
        game.Click("btnUpgrade");
        Assert.True(MapGame.IsOpen(UIConstants.UIUpgradeConvert));
        Assert.Equal(1, Saved(JuiceMachine).level);
        game.Click("btnBuy");
        // With 100 coins 50 are missing, which cost one gem: 5 become 4 and the coins go to 0.
        // Without gems the purchase is refused and the 100 coins stay.
        Assert.Equal((level, coinsLeft, gemsLeft), (Saved(JuiceMachine).level, MapGame.Hotel(1).Coins, CurrencyManager.GetGem()));
    }

    [Fact]
    public void A_closing_screen_sells_nothing()
    {
        Open(coins: 200, gems: 0);
        UpgradeController.Instance!.btnClose!.Click();
        // No time passes after the click on close, so the screen is still on its way out when the
        // purchase is tried.
        UpgradeController.Instance.DoUpgradeItem();
        Assert.Equal((1, 200), (Saved(JuiceMachine).level, MapGame.Hotel(1).Coins));
    }

    [Fact]
    public void A_tutorial_cannot_hurry_what_was_not_bought()
    {
        Open(coins: 0, gems: 10);
        UpgradeController.Instance!.DoSpeedUp();
        // Nothing is being delivered, so there is nothing to hurry: no claim popup opens and the
        // ten gems stay.
        Assert.False(MapGame.IsOpen(UIConstants.UIUpgradeClaim));
        Assert.Equal(10, CurrencyManager.GetGem());
    }

    [Fact]
    public void A_delivery_can_be_had_at_once_and_is_never_paid_twice()
    {
        // The delivery is still on its way by the game's clock, with so little time left that
        // hurrying it costs one gem.
        MapGame.Hotel(1).upgrade.SaveModel(new() { id = FirstRoom, level = 2, time_dv = "2026/03/07 12:01:00" });
        Open(coins: 0, gems: 10);
        UpgradeController.Instance!.AutoSelectItem(FirstRoom);
        game.Run(.1f);
        UpgradeController.Instance.DoSpeedUp();
        // The second call finds the delivery already hurried, so the gems go from 10 to 9 and not
        // to 8.
        UpgradeController.Instance.DoSpeedUp();
        Assert.Equal(9, CurrencyManager.GetGem());
        Assert.True(MapGame.IsOpen(UIConstants.UIUpgradeClaim));
    }
}
