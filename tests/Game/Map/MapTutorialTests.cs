/*
 * Checks when the tutorials of the map are due and that following them leads to the promised
 * upgrade. The first test replaces the tutorial table with two rows and asks TutorialMapManager
 * directly. The others start from a player with some levels done, open the map and, where a
 * tutorial runs, tap whatever the light points at until it ends. Coins and saved upgrades have to
 * be set before the map opens, because tutorials and deliveries start from there.
 */
namespace Lobbyhop.Tests;

public class MapTutorialTests
{
    const int Closet = 6;

    [Theory]
    [InlineData("exact", 1, 3, true)]
    [InlineData("exact", 1, 4, false)]
    [InlineData("exact", 2, 3, false)]
    [InlineData("anywhere", 2, 3, true)]
    [InlineData("anywhere", 2, 0, true)]
    [InlineData("mtut_upgrade", 1, 3, true)]
    public void A_tutorial_is_due_in_its_hotel_at_its_level_or_anywhere_from_then_on(string key, int hotel, int level, bool due)
    {
        using var game = new EconomyGame();
        // Level 2 in hotel 1 is enough for a row with level_show 3 and check_unlock 1, which is
        // then due even when asked for hotel 2 and level 0. A row with check_unlock 0 needs its
        // exact hotel and level.
        game.Unlock(1, level: 2);
        DataManager.Get().SetCoin(1, 600);
        TableManager.Instance.tableTutorialMap.configs =
        [
            new() { save_key = key, hotel_id = 1, level_show = 3, check_unlock = key == "anywhere" ? 1 : 0 },
            new() { save_key = "later", hotel_id = 1, level_show = 3 },
        ];
        var tutorials = TutorialMapManager.Instance;
        Assert.Equal(due, tutorials.IsTutorialTrigger(TUTORIAL_LOCATION.MAP, level, hotel));
        Assert.Equal(due ? key : null, tutorials.tutorialMapData?.save_key);
        Assert.False(tutorials.IsTutorialTrigger(TUTORIAL_LOCATION.DECO, level, hotel));

        DataManager.Get().tutorial.SetInt(key, 1);
        Assert.Null(tutorials.HasTutData(key));
        // With the first row done, the search goes on to the row named later, which is due only in
        // hotel 1 at level 3.
        Assert.Equal(hotel == 1 && level == 3, tutorials.IsTutorialTrigger(TUTORIAL_LOCATION.MAP, level, hotel));
    }

    [Theory]
    [InlineData("mtut_upgrade", 1)]
    [InlineData("mtut_lv8", 6)]
    public void Following_the_light_buys_the_first_upgrades(string key, int item)
    {
        using var game = new NewPlayer(levelsDone: key == "mtut_upgrade" ? 3 : 7);
        DataManager.Get().SetCoin(1, 600);
        CurrencyManager.SetGem(50);
        game.OpenMap();
        var tutorials = TutorialMapManager.Instance;
        // A tutorial that is already running is left alone; otherwise it is started here by its
        // key.
        Assert.True(tutorials.IsRunning || tutorials.CheckCustomTut(key));
        // The limit of 30 taps makes a tutorial that gets stuck fail in the checks below instead
        // of looping without end.
        for (int taps = 0; tutorials.IsRunning && taps < 30; taps++)
        {
            game.Run(1.5f);
            game.Shoot(key);
            if (game.Light is { } light) game.Tap(light);
        }
        game.Run(1);
        Assert.Equal(2, DataManager.Get().GetDataUpgrade(1).GetModel(item).level);
        Assert.True(PopupManager.Instance.IsNoActivePopup());
        Assert.Null(tutorials.HasTutData(key));
        Assert.False(tutorials.IsTutorialTrigger(TUTORIAL_LOCATION.MAP, -1, 1));
    }

    [Fact]
    public void Another_delivery_waits_for_the_end_of_the_tutorial()
    {
        const int SnackTable = 2;
        using var game = new NewPlayer(levelsDone: 7);
        DataManager.Get().SetCoin(1, 600);
        var upgrades = DataManager.Get().GetDataUpgrade(1);
        // This delivery is long due, so only the running tutorial can keep it from being handed
        // over.
        upgrades.SaveModel(new() { id = SnackTable, level = 2, time_dv = "2020/01/01 00:00:00" });
        game.OpenMap();
        for (int taps = 0; TutorialMapManager.Instance.IsRunning && taps < 30; taps++)
        {
            game.Run(1.5f);
            // Checked before each tap, so a claim in the middle of the tutorial is caught at the
            // step where it happens.
            Assert.Equal(0, upgrades.GetModel(SnackTable).claim_dv);
            if (game.Light is { } light) game.Tap(light);
        }
        game.Run(3);
        Assert.Equal((1, 1), (upgrades.GetModel(Closet).claim_dv, upgrades.GetModel(SnackTable).claim_dv));
    }

    [Theory]
    [InlineData(1, Upgrade_State.Lock), InlineData(6, Upgrade_State.Lock), InlineData(7, Upgrade_State.Available)]
    public void The_closet_is_used_from_the_start_but_not_sold_before_its_tutorial(int won, Upgrade_State state)
    {
        using var game = new HotelGame(level: won + 1, won: won);
        // The closet can be used in the level in all three cases, while its upgrade stays locked
        // until seven levels are won.
        Assert.True(game.Level.objGamePlay!.Find("closet")!.Get<GamePlay.ResourceFile>()!.isUnlock);
        Assert.Equal(state, new UpgradeProgress(1, UpgradeManager.GetUpgradeDatas(1)!, Closet).GetUpgradeStateEnum());

        DataManager.Get().GetDataUpgrade(1).SaveModel(new() { id = Closet, level = 2, claim_dv = 1 });
        // A claimed level 2 counts even in the cases where the closet is not yet for sale.
        Assert.Equal(2, UpgradeManager.GetUpgradeData("closet")!.level);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void An_upgrade_is_taught_only_to_a_player_who_can_pay_for_it(int missingCoins, bool taught)
    {
        using var game = new NewPlayer(levelsDone: 7);
        // The coins are exactly the price of level 2 or one short of it, so the two cases lie on
        // either side of the limit.
        DataManager.Get().SetCoin(1, UpgradeManager.GetUpgradeDatas(1)!.Find(Closet, 2)!.costCoin - missingCoins);
        game.OpenMap();
        game.Run(3);
        Assert.Equal(taught, TutorialMapManager.Instance.tutorialMapData?.save_key == "mtut_lv8");
    }
}
