/*
 * Plays one round of the candy event through the game's own screens and checks balances, gems,
 * hearts and stages on the way. Play runs the steps in a fixed order on one save, so a step builds
 * on what the earlier ones left: candies won in a level, a bought pack, an open board. Balance is
 * read before a step acts and compared afterwards. The last step moves the clock past the end of
 * the round and then into the next one.
 */
using EventHalloween;
using Candy = EventHalloween.APIManager;

namespace Lobbyhop.Bot;

/// <summary>A round of the candy board: candies won and missed in levels, tiles, the shop, its end, and the next round.</summary>
sealed class CandyTour : Tour
{
    static int Balance => DataHalloween.GetNumCandy();

    protected override void Play()
    {
        Begin(new() { Won = 20, Gems = 100, Upgraded = true, Date = Clock.FirstDay.AddDays(6) }, clearMap: false);
        Join();
        WinCandies();
        BuyDoubleCandy();
        CompleteStage();
        Quit();
        Lose();
        EndOfRound();
    }

    void Join()
    {
        Game.ClearUntil<HalloweenController>();
        Game.Run(1);
        Picture("info");
        Tap("btnBlur", "tilePrefab");
        Picture("not_enough");
        Tap("btnNo");
        Game.WaitFor<LevelGoalController>();
        Picture("goal");
        Tap("UILevelGoal/btnPlay");
    }

    void WinCandies()
    {
        Game.PlayEasyLevel();
        Game.WaitFor<UIGameWin>();
        // The save starts without candies, so the count of this one level must equal the whole
        // balance.
        int won = Candy.countCandyLv;
        Check(won > 0 && won == Balance);
        var counter = Game.ClearUntil<HalloweenDropDown>();
        // The counter first shows the old amount and the gain, for example "0" and "+7", and
        // counts up to "7" only once the map is clear.
        Expect(("0", $"+{won}"), (counter.txtQuantity.Text, counter.txtAddAmount.Text));
        Game.ClearMap();
        Game.WaitUntil(() => counter.txtQuantity.Text == $"{won}");
        Picture("map");
    }

    void BuyDoubleCandy()
    {
        int before = Balance;
        Tap("btnHalloween", "btnTabShop");
        Picture("shop");
        Game.Buy("iap2/btnBuy");
        Game.TakeRewards();
        Picture("bought");
        Expect(before + 100, Balance);
        Check(Game.CanTap("iap1/btnBuy") && !Game.CanTap("iap2/btnBuy"));
        // Leaves the board open on its tiles, where CompleteStage starts flipping at once.
        Tap("btnTabTiles");
    }

    void Flip(int tileId) => Game.Tap(Stage.FindAll<TileItem>().First(tile => tile.tileId == tileId).btnTile);

    /// <summary>The table lists the three pumpkins first, then a gem.</summary>
    void CompleteStage()
    {
        int candies = Balance, gems = CurrencyManager.GetGem();
        // Four taps on three tiles. The check below allows 6 candies and one gem in total, so
        // neither the second tap on tile 4 nor the tap in the locked next stage may charge or pay.
        foreach (int tile in new[] { 4, 4, 1, 2 }) Flip(tile);
        Game.Run(2);
        Picture("board");
        Tap("btnNext");
        Flip(1);
        Picture("locked");
        Expect((candies - 6, gems + 1), (Balance, CurrencyManager.GetGem()));

        Tap("UIHalloween/btnBack");
        // Tile 3 is the last of the three pumpkins and completes the stage.
        Flip(3);
        Game.Run(2.5f);
        Picture("stage_complete");
        Tap("btnContinue");
        Game.Run(1.5f);
        Picture("stage_claimed");
        Expect(new CandyStage(0).Config.pumpkinReward.Count, Game.Named("rewardArrow/iconDone").Count());
        Tap("btnNext");
        Check(!Game.Named("rewardArrow/iconDone").Any());
        // gems dates from before the first flip: 1 came from tile 4, the other 10 since then.
        Expect((gems + 11, 1), (CurrencyManager.GetGem(), CandyStage.LastUnlocked.Index));
        Game.ClearMap();
    }

    void Quit()
    {
        int before = Balance;
        Game.EnterLevel();
        Game.PlayEasyLevel(until: () => Candy.countCandyLv > 0);
        Game.Run(.3f);
        Picture("level");
        Expect(2, Candy.countCandyLv);
        Tap("btnPause");
        Game.Tap(Game.WaitFor<UIGamePause>().btnQuit);
        Tap("btnYes");
        Game.Run(1);
        Tap("missOut/btnHalloween");
        Picture("miss_out");
        // The heart is still there while the popup lists what would be lost. Only the next "Yes"
        // takes it, and the level's candies with it, so the balance returns to before.
        Expect(5, HeartManager.GetHeart());
        Tap("btnYes");
        var counter = Game.ClearUntil<HalloweenDropDown>();
        Expect((4, before, $"{before}"), (HeartManager.GetHeart(), Balance, counter.txtQuantity.Text));
        Game.ClearMap();
    }

    void Lose()
    {
        Game.EnterLevel();
        Game.PlayLevel(reaction: null);
        Tap("UISecondChance/btnClose");
        Game.Run(1);
        Picture("second_chance");
        // Unlike in Quit, the popup lists the heart but no candies. The first tap on close brought
        // up this list, the second one gives up.
        Check(Game.CanTap("missOut/btnHeart") && !Game.CanTap("missOut/btnHalloween"));
        Tap("UISecondChance/btnClose");
        Game.WaitFor<UIGameLose>();
        Game.ClearMap();
    }

    void EndOfRound()
    {
        int left = Balance;
        // One minute past the end the board still opens and keeps the candies, but its play button
        // is dead.
        Game.Restart(after: TimeSpan.FromSeconds(Candy.GetTimeRemainEvent() + 60));
        var board = Game.ClearUntil<HalloweenController>();
        Picture("ended");
        Check(!board.btnPlay.Interactable && Balance == left);

        // By now a new round runs, which must have reset candies, stages and the double-candy
        // purchase.
        Game.Restart(after: TimeSpan.FromDays(5));
        Game.ClearUntil<HalloweenController>();
        Expect((0, 0, false), (Balance, CandyStage.LastUnlocked.Index, DataManager.Get().halloween.DoubleCandy));
    }
}
