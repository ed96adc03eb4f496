/*
 * Checks how boosters are picked, paid for and put to work in a simulated hotel. A test builds a
 * HotelGame, opens a popup through OpenGoal, OpenBreak or Lose, presses booster buttons with Pick,
 * and compares two static stores: the quantities in CurrencyManager and the active boosts in
 * GamePlayManager.boostData. A pick shows in boostData before play is pressed, while the quantity
 * drops with play. Rocket and genie are used through BoostGameplayController instead, inside the
 * level.
 */
using GamePlay;
using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Tests;

public class BoosterTests
{
    /// <summary>
    /// The order matters: Owned and the expected arrays list staff, machines and income in this
    /// sequence.
    /// </summary>
    static readonly BoostType[] taken = [BoostType.SuperStaff, BoostType.SuperMachines, BoostType.DoubleIncome];

    /// <summary>Everything unlocked, three of each.</summary>
    static HotelGame Rich()
    {
        var game = new HotelGame(level: 40, won: 39);
        // The filter goes by enum order, so a type declared after DoubleIncome gets no stock here.
        // Rocket and Genie lie inside the range, which is why their tests count down from three.
        foreach (var type in Enum.GetValues<BoostType>().Where(t => t <= BoostType.DoubleIncome)) CurrencyManager.SetBooster(type, 3);
        return game;
    }

    static int[] Owned => taken.Select(CurrencyManager.GetBoosterQuantity).ToArray();

    /// <summary>
    /// Searches the whole stage, so it presses matching buttons in whatever popup is open and does
    /// nothing if none matches. The action is invoked directly, without a pointer press. A second
    /// call for the same type takes the pick back.
    /// </summary>
    static void Pick(HotelGame game, params BoostType[] types)
    {
        foreach (var button in game.Stage.FindAll<BoosterButton>().Where(b => types.Contains(b.type))) button.btnUse.actionClick!();
    }

    /// <summary>
    /// Shows the goal of level 2 whatever level the game was built with. The second of running lets
    /// the popup come up before its buttons are pressed.
    /// </summary>
    static LevelGoalController OpenGoal(HotelGame game)
    {
        PopupManager.Instance.OpenPopup(UIConstants.UILevelGoal,
            popup => ((LevelGoalController)popup).Init(GamePlayDataManager.Instance.GetLevelData(2), 2, -1));
        game.Run(1);
        return LevelGoalController.Instance!;
    }

    [Theory]
    [InlineData("from the map")]
    [InlineData("next level after a win")]
    [InlineData("another try after a loss")]
    [InlineData("in a break")]
    public void A_pick_costs_one_booster(string way)
    {
        using var game = Rich();
        if (way != "from the map") game.Level.StartLevel();
        game.Run(6);
        if (way == "next level after a win") game.Level.HandleGameWin();
        // The popup opens while the switch is evaluated, so its buttons exist when Pick runs; the
        // delegate holds back just the press on play.
        Action play = way switch
        {
            "in a break" => OpenBreak(game).btnContinue.Click,
            "another try after a loss" => Lose(game).OnClickBtnPlay,
            _ => OpenGoal(game).OnClickBtnPlay,
        };
        Pick(game, BoostType.SuperStaff, BoostType.SuperMachines, BoostType.DoubleIncome);
        // Pressing machines again withdraws that pick, hence the unchanged 3 below.
        Pick(game, BoostType.SuperMachines);
        play();
        // A second press on play must not charge again: staff and income end at 3 - 1 = 2.
        play();
        game.Run(1);

        Assert.Equal([2, 3, 2], Owned);
        Assert.Equal([true, false, true], taken.Select(GamePlayManager.boostData.Has));
    }

    [Fact]
    public void A_booster_is_picked_on_the_press_but_not_while_its_popup_closes()
    {
        using var game = Rich();
        var goal = OpenGoal(game);
        bool PressPicks(BoosterButton booster)
        {
            // The pointer goes down and is not released, so isUsing after one frame of 0.01
            // seconds shows that the press itself picks.
            game.Stage.Pointers.Down(game.Stage.PlaceOf(booster.Node));
            game.Stage.Frame(.01);
            return booster.isUsing;
        }
        Assert.True(PressPicks(goal.boosterCtrl.superStaff));
        goal.OnHideAnimation();
        Assert.False(PressPicks(goal.boosterCtrl.superMachine));
    }

    static UIGamePause OpenBreak(HotelGame game)
    {
        game.Level.PauseGame(isShowUI: true);
        game.Run(1);
        return game.Stage.Find<UIGamePause>()!;
    }

    static UIGameLose Lose(HotelGame game)
    {
        game.Lose();
        game.Run(4);
        return game.Stage.Find<UIGameLose>()!;
    }

    [Fact]
    public void Who_closes_the_goal_popup_keeps_the_boosters()
    {
        using var game = Rich();
        var goal = OpenGoal(game);
        Pick(game, taken);
        goal.btnClose!.Click();
        game.Run(1);

        Assert.Equal([3, 3, 3], Owned);
        // Closing must also clear the picks from boostData, or the next level could begin with
        // boosts that were not paid for.
        Assert.DoesNotContain(true, taken.Select(GamePlayManager.boostData.Has));
    }

    [Fact]
    public void A_lesson_gives_its_booster_to_who_has_none()
    {
        using var game = Rich();
        CurrencyManager.SetBooster(BoostType.SuperStaff, 0);
        var goal = OpenGoal(game);
        // With OnTheHouse set, a pick counts at quantity 0, and play leaves the quantity at 0
        // instead of taking one away.
        goal.boosterCtrl.OnTheHouse = true;
        Pick(game, BoostType.SuperStaff);
        goal.OnClickBtnPlay();

        Assert.Equal((0, true), (Owned[0], GamePlayManager.boostData.superStaff));
    }

    [Fact]
    public void An_unlimited_booster_comes_along_for_free_until_it_runs_out()
    {
        using var game = Rich();
        CurrencyManager.SetBooster(BoostType.SuperStaff, 0);
        CurrencyManager.SetBoostUnlimit(BoostType.SuperStaff, 10);
        var goal = OpenGoal(game);
        Pick(game, BoostType.SuperStaff);
        Assert.True(GamePlayManager.boostData.superStaff);
        goal.btnClose!.Click();
        // OpenGoal has already used one second, so 11 will have passed after this and the 10 of
        // the unlimited boost are over.
        game.Run(10);

        goal = OpenGoal(game);
        Assert.False(GamePlayManager.boostData.superStaff);
        goal.OnClickBtnPlay();
        Assert.Equal([0, 3, 3], Owned);
    }

    [Fact]
    public void An_unlimited_booster_works_in_the_running_level_only_as_long_as_it_lasts()
    {
        using var game = Rich();
        game.Level.StartLevel();
        // Granted after the level has started, so the boost has to begin and lapse while it runs:
        // present after 1 second, gone after 7.
        CurrencyManager.SetBoostUnlimit(BoostType.SuperMachines, 5);
        game.Run(1);
        Assert.True(GamePlayManager.boostData.superMachines);
        game.Run(6);
        Assert.False(GamePlayManager.boostData.superMachines);
    }

    [Fact]
    public void A_rocket_stops_the_time_once()
    {
        using var game = Rich();
        GamePlayManager.onStartLevel.Fire();
        var (bar, boosters) = (UiTopbarGameplay.Instance!, game.Stage.Find<BoostGameplayController>()!);
        game.Run(3.1f);
        int left = bar.GetTimeRemain();
        boosters.OnClickBtnRocket();
        // This press falls while the first rocket burns and must cost nothing: 3 - 1 = 2. The
        // clock stands for at least 9.5 seconds and has moved on by 12.5.
        boosters.OnClickBtnRocket();
        game.Run(9.5f);
        Assert.Equal((left, 2), (bar.GetTimeRemain(), CurrencyManager.GetBoosterQuantity(BoostType.Rocket)));
        game.Run(3);
        Assert.True(bar.GetTimeRemain() < left);
    }

    [Fact]
    public void Nobody_loses_patience_while_a_rocket_burns()
    {
        using var game = Rich();
        game.Level.StartLevel();
        game.Until(() => game.Guests.listCustomer.Exists(static c => c.ReadyToSelect()), "the first order");
        game.Run(3);
        var bubble = game.Guests.listCustomer.Find(static c => c.ReadyToSelect())!.bubble;
        game.Stage.Find<BoostGameplayController>()!.OnClickBtnRocket();
        Assert.Equal(2, CurrencyManager.GetBoosterQuantity(BoostType.Rocket));
        // The fill can be compared exactly, since a standing timer leaves it untouched. After 8
        // seconds the rocket still burns; after 16 it is over and the fill has changed.
        float patience = bubble.imgProcess.Fill;
        game.Run(8);
        Assert.Equal(patience, bubble.imgProcess.Fill);
        game.Run(8);
        Assert.NotEqual(patience, bubble.imgProcess.Fill);
    }

    [Fact]
    public void A_rocket_may_end_before_a_guest_has_ever_ordered_anything()
    {
        using var game = Rich();
        game.Level.StartLevel();
        game.Run(5);
        // Makes sure the case is really there: an active guest whose bubble is hidden. The two
        // calls below then pass if neither throws.
        Assert.Contains(game.Guests.listCustomer, static guest => guest.Node.Active && !guest.bubble.Node.Active);
        game.Level.UsingRocket();
        game.Level.UsingRocketTimeOver();
    }

    [Fact]
    public void A_genie_cleans_every_room_at_once_and_the_next_one_waits_until_he_has_flown()
    {
        using var game = Rich();
        var rooms = game.Level.objGamePlay!.GetAllBelow<InteractToMove>().ToArray();
        foreach (var room in rooms) room.SetRoomToDirty();
        var boosters = game.Stage.Find<BoostGameplayController>()!;
        boosters.OnClickBtnGenie();
        // Checked before any time runs, so the cleaning has to happen in the click itself and not
        // at the end of the flight.
        Assert.All(rooms, room => Assert.Equal(ItemStatus.Free, room.status));

        game.Run(.5f);
        // Half a second in, the genie still flies and this press costs nothing. At 1.5 seconds the
        // next one is accepted: 3 - 1 - 1 = 1.
        boosters.OnClickBtnGenie();
        Assert.Equal(2, CurrencyManager.GetBoosterQuantity(BoostType.Genie));
        game.Run(1);
        boosters.OnClickBtnGenie();
        Assert.Equal(1, CurrencyManager.GetBoosterQuantity(BoostType.Genie));
    }

    [Theory]
    [InlineData(2, "stock1", 2)]
    [InlineData(3, "tea_tray", 1)]
    [InlineData(4, "tray", 3)]
    public void A_genie_fills_what_staff_would_have_to_fill(int hotel, string place, int stock)
    {
        using var game = new HotelGame(level: 20, won: 19, hotel: hotel);
        // The query is deferred and runs again at each assertion, so the same variable shows no
        // active product before the genie and the full stock after him.
        var products = game.Level.objGamePlay!.Find(place)!.Children.Where(static child => child.Get<Image>() != null);
        Assert.DoesNotContain(products, static product => product.ActiveInTree);
        game.Level.UsingGenie();
        Assert.Equal(stock, products.Count(static product => product.ActiveInTree));
    }

    [Fact]
    public void Who_has_none_left_buys_a_pack_and_has_it_picked()
    {
        using var game = Rich();
        CurrencyManager.SetBooster(BoostType.SuperStaff, 0);
        DataManager.Get().currency.Gems = 20;
        OpenGoal(game);
        // With none owned, the press opens the shop instead of picking.
        Pick(game, BoostType.SuperStaff);
        game.Run(1);
        var shop = game.Stage.Find<BuyBoostController>()!;
        shop.btnBuy.Click();
        shop.btnBuy.Click();
        game.Run(1);

        // One pack adds 3 boosters and costs 12 gems: 20 - 12 = 8. The booster is picked but not
        // yet spent, so all three are still owned.
        Assert.Equal((3, 8), (CurrencyManager.GetBoosterQuantity(BoostType.SuperStaff), CurrencyManager.GetGem()));
        Assert.True(GamePlayManager.boostData.superStaff);
    }

    [Fact]
    public void A_locked_booster_says_when_it_opens()
    {
        using var game = new HotelGame();
        var boosters = game.Stage.Find<BoostGameplayController>()!;
        boosters.OnClickBtnGenie();
        boosters.OnClickBtnRocket();
        // The rocket was pressed last, so its hint is the one on show and the genie's is gone.
        Assert.False(boosters.genie.infor.Active);
        Assert.Equal("Unlocks at Coral Bay level 18.", boosters.rocket.txtLock.Text);
        Assert.True(boosters.rocket.infor.Active);
        Assert.True(PopupManager.Instance.IsNoActivePopup());
    }
}
