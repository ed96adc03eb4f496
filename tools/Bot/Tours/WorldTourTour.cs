/*
 * Plays one round of the event and the start of the next in a single save. Each step goes on from
 * the slot, hearts and pass left by the one before: the win opens the first rewards, the pass
 * bought for them is still checked in Finish, and NextRound expects it gone. Event hearts and
 * slots are checked against ordinary hearts, coins and hotel levels, which must stay as they are.
 */
using EventWT;

namespace Lobbyhop.Bot;

/// <summary>A round of the world tour: won and lost in two hotels, its pass, its rewards, its end, and the next round.</summary>
sealed class WorldTourTour : Tour
{
    /// <summary>
    /// Counts from 1: a new round starts at 1, and the first win moves it to 2.
    /// </summary>
    static int Slot => EventManagers.GetCurrentLevel();

    protected override void Play()
    {
        Begin(new() { Hotel = 2, Won = 20, Gems = 100, Upgraded = true }, clearMap: false);
        Join();
        WinInAnotherHotel();
        ClaimAndBuyPass();
        LoseLastHeart();
        Finish();
        NextRound();
    }

    void Join()
    {
        Game.ClearUntil<UIWorldTourIntro>();
        Picture("intro");
        Tap("btnStart");
        Game.Run(1);
        Picture("info");
        Tap("btnBlur");
        Picture("track");
    }

    void EnterLevel()
    {
        var slot = EventManagers.GetCurrentLevelPlay()!;
        Tap("UIWorldTour/btnPlay");
        var goal = Game.WaitFor<LevelGoalController>();
        // The space before the number keeps a title ending in 11 from passing for slot 1.
        Check(goal.txtTitle.Text.EndsWith($" {Slot}"));
        Game.Tap(goal.btnPlay);
        Expect((slot.hotelId, slot.level), (GamePlayManager.currentHotel, GamePlayManager.currentLevel));
    }

    void WinInAnotherHotel()
    {
        // Changes the slot in place to a level of hotel 1, while the save plays in hotel 2.
        // EnterLevel reads the slot again and checks that this very level starts.
        var slot = EventManagers.GetCurrentLevelPlay()!;
        slot.hotelId = 1;
        slot.level = 10;
        int won = DataManager.Get().GetHotelLevel(1), coins = CurrencyManager.GetCoin(1);
        EnterLevel();
        Game.PlayEasyLevel();
        Game.WaitFor<UIWorldTourWin>();
        Picture("win");
        Tap("btnContinue");
        Game.ClearUntil<UIWorldTour>();
        Game.Run(.5f);
        Picture("moving");
        // The win moves the slot to 2, but hotel 1 gains neither a level nor coins.
        Expect((2, won, coins), (Slot, DataManager.Get().GetHotelLevel(1), CurrencyManager.GetCoin(1)));
    }

    void ClaimAndBuyPass()
    {
        int gems = CurrencyManager.GetGem();
        Tap("free/btnClaim");
        Picture("claimed");
        Expect(gems + 3, CurrencyManager.GetGem());
        Check(!Game.CanTap("free/btnClaim") && !EventManagers.HasRewardToClaim());
        Check(Game.Named("free/iconDone").Any() && !Game.Named("vip/iconDone").Any());

        Tap("vip/btnClaim");
        Picture("pass");
        // Without the pass, the tap on the reward only leads to the offer, and the reward stays
        // unclaimed.
        Check(EventManagers.IsUnclaimed(0, vip: true));
        Game.Buy("uiVip/btnBuy");
        Check(EventManagers.HasRewardToClaim());
        Tap("vip/btnClaim");
        // 3 gems from the free reward and 50 from the pass make 53.
        Expect(gems + 53, CurrencyManager.GetGem());
    }

    void LoseLastHeart()
    {
        // With a single heart left, one loss brings the event to 0, while the ordinary hearts must
        // stay at 5.
        DataManager.Get().worldTour.Hearts = 1;
        HeartEventManager.SetRecoverTime();
        EnterLevel();
        Game.WaitUntil(() => Game.CanTap("btnPause"));
        Tap("btnPause", "btnQuit");
        Picture("quit");
        Tap("btnNo", "UIGamePause/btnContinue");
        Game.PlayLevel(reaction: null);
        Game.ClearUntil<UIWorldTourLose>();
        Picture("lose");
        Expect((0, 5), (HeartEventManager.GetHeart(), HeartManager.GetHeart()));

        int gems = CurrencyManager.GetGem();
        Tap("UIWorldTourLose/btnPlay");
        Picture("hearts");
        // With no hearts, the first tap on play led to the purchase; after it, the same button
        // starts the level. Five hearts cost 10 gems, and starting takes none of them.
        Tap("UIBuyHeartWT/btnBuy", "UIWorldTourLose/btnPlay");
        Expect((5, gems - 10), (HeartEventManager.GetHeart(), CurrencyManager.GetGem()));
        Game.PlayEasyLevel();
        Tap("btnContinue");
        Game.ClearUntil<UIWorldTour>();
        Expect(3, Slot);
    }

    /// <summary>
    /// Raises the slots directly instead of playing them. The restart then lets the map and the
    /// track start from the finished state.
    /// </summary>
    void Finish()
    {
        while (Slot <= EventManagers.data.maxLevel) EventManagers.LevelUp();
        Game.Restart();
        Game.ClearMap();
        Tap("btnWorldTour");
        Picture("complete");
        Check(EventManagers.IsVipUser() && !EventManagers.IsUnclaimed(0, vip: false) && !Game.CanTap("UIWorldTour/btnPlay"));

        // The round ends with the track open, and a free reward already earned must still be
        // claimable, here for 5 gems.
        Game.Leave(TimeSpan.FromSeconds(EventManagers.GetTimeRemainEvent()));
        Game.Run(2);
        int gems = CurrencyManager.GetGem();
        Tap("free/btnClaim");
        Picture("ended");
        Expect(gems + 5, CurrencyManager.GetGem());
        Game.ClearMap();
    }

    /// <summary>It has begun when the last one ended.</summary>
    void NextRound()
    {
        Game.Restart();
        Game.ClearUntil<UIWorldTourIntro>();
        Expect((1, false), (Slot, EventManagers.IsVipUser()));
    }
}
