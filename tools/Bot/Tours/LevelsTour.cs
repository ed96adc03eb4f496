/*
 * Plays hotel 1 from two starts: a fresh one for the first level, and one with 15 levels won for
 * the rest. Win, Lose and ContinueAndQuit share the second start and depend on their order, since
 * Win raises the count to 16 and Lose checks that it is still 16. Balances are read just before a
 * step and compared just after it.
 */
namespace Lobbyhop.Bot;

/// <summary>The first start, then each way out of a level: won, lost, continued for gems, and quit.</summary>
sealed class LevelsTour : Tour
{
    static int Won => DataManager.Get().GetHotelLevel(1);

    protected override void Play()
    {
        FirstStart();
        Begin(new() { Won = 15, Gems = 100, Upgraded = true });
        Picture("map");
        Win();
        Lose();
        ContinueAndQuit();
    }

    void FirstStart()
    {
        Begin(new(), clearMap: false);
        Game.PlayLevel();
        Game.WaitFor<UIGameWin>();
        Game.ClearMap();
        Picture("first_map");
        Expect(1, Won);
    }

    void Win()
    {
        int coins = CurrencyManager.GetCoin(1), hearts = HeartManager.GetHeart();
        Tap("btnPlay2");
        Picture("goal");
        Tap("UILevelGoal/btnPlay");
        Game.PlayLevel(until: () => GamePlayManager.dataCount.num_cus == 5);
        Picture("level");
        Game.PlayLevel();
        Game.WaitFor<UIGameWin>();
        Game.Run(5);
        Picture("win");
        // The reward is read from the game itself, so the check holds for any amount earned in the
        // level.
        Expect(coins + GamePlayManager.Instance!.winReward.Total, CurrencyManager.GetCoin(1));
        Expect(hearts, HeartManager.GetHeart());
        Game.ClearMap();
        Expect(16, Won);
    }

    void Lose()
    {
        int hearts = HeartManager.GetHeart();
        Game.LoseLevel();
        Picture("lose");
        Expect(hearts - 1, HeartManager.GetHeart());
        Game.ClearMap();
        Expect(16, Won);
    }

    void ContinueAndQuit()
    {
        Game.EnterLevel();
        // Played without a reaction time, the level ends in the second-chance offer, whose buy
        // button stays inactive until its popup is opened.
        Game.PlayLevel(reaction: null);
        var offer = Game.WaitFor<UISecondChance>();
        Picture("reason");
        Check(!offer.btnBuy.IsActive);
        Game.Tap(offer.btnOpenPopup);
        Game.Run(3);
        Picture("second_chance");
        int gems = CurrencyManager.GetGem();
        Game.Tap(offer.btnBuy);
        Expect(gems - offer.numGemNeeded, CurrencyManager.GetGem());

        Tap("btnPause");
        Picture("pause");
        Tap("btnQuit");
        Picture("quit");
        // Read after the purchase, so the one heart lost comes from quitting alone.
        int hearts = HeartManager.GetHeart();
        Tap("btnYes");
        Game.ClearUntil<UIMap>();
        Expect(hearts - 1, HeartManager.GetHeart());
    }
}
