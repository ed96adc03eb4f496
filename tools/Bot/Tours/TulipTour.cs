/*
 * Plays a round of the event in one save, each step starting from the level, hearts and screen
 * that the one before left. Win and LoseAndRefuse play levels for the other steps, and SetLevel
 * skips ahead where playing would only repeat them. The event's hearts and levels are checked
 * apart from the ordinary hearts and hotel, which it must not change.
 */
using EventTulip;
using Lobbyhop.Host.Sound;
using Tulip = EventTulip.APIManager;

namespace Lobbyhop.Bot;

/// <summary>A round of the tulip event: two replays, a rewind, a stage's gift, its packs, its end, and the next round.</summary>
sealed class TulipTour : Tour
{
    static (int Won, int Hearts) Standing => (Tulip.GetCurrentLevel(), HeartEventManager.GetHeart());

    /// <summary>
    /// Single throws unless exactly one looping source is playing, so two tracks at once fail the
    /// tour as silence does.
    /// </summary>
    string Music => Stage.FindAll<SoundSource>().Single(static source => source is { IsPlaying: true, Loop: true }).Node.Name;

    protected override void Play()
    {
        Begin(new() { Won = 33, Gems = 100 }, clearMap: false);
        Join();
        Win();
        ReplayThenGiveUp();
        CloseGameInLevel();
        FinishStage();
        BuyPack();
        EndOfRound();
    }

    void Join()
    {
        Game.ClearUntil<UIEventTulip>();
        Game.WaitUntil(Tulip.HotelDownloaded);
        Game.Run(1);
        Picture("info");
        Tap("btnBlur", "btnGift");
        Picture("garden");
        Expect(AudioConstant.Bg_Noel, Music);
    }

    void EnterLevel()
    {
        Tap("UIEventTulip/btnPlay");
        if (Tulip.GetCurrentLevel() == 0) Picture("goal");
        Tap("UILevelGoalTulip/btnPlay");
    }

    void Win()
    {
        EnterLevel();
        Game.PlayEasyLevel();
        Game.WaitFor<UIGameWinTulip>();
        Game.Run(1);
        Picture("win");
        Tap("btnOk");
        Game.ClearUntil<UIEventTulip>();
        Expect(1, GamePlayManager.currentHotel);
    }

    /// <summary>
    /// Ends on the confirmation popup, which the caller has to answer by a replay or by giving up.
    /// </summary>
    void LoseAndRefuse()
    {
        Game.PlayLevel(reaction: null);
        Tap("UISecondChance/btnClose");
        Game.WaitFor<UIConfirmTulip>();
    }

    void ReplayThenGiveUp()
    {
        int gems = CurrencyManager.GetGem();
        // Added before the count is read, so that there is one to spend on the replay's goal
        // screen.
        CurrencyManager.AddBooster(BoostType.SuperStaff, 2, true);
        int boosters = CurrencyManager.GetBoosterQuantity(BoostType.SuperStaff);
        EnterLevel();
        LoseAndRefuse();
        Picture("replay");
        // Watching has to begin before the taps, as the booster is reported during them.
        var reports = Reports.Watch();
        Tap("btnGem", "superStaff/btnUse", "UILevelGoalTulip/btnPlay");
        Expect("LEVEL_GOAL_TULIP", reports.Single(static report => report.Name == "BoostSpent").Parameters["detail"]);
        // Level 1 comes from the earlier win. A paid replay costs 34 gems but neither progress nor
        // a heart.
        Expect((1, 5), Standing);
        Expect((gems - 34, boosters - 1), (CurrencyManager.GetGem(), CurrencyManager.GetBoosterQuantity(BoostType.SuperStaff)));

        LoseAndRefuse();
        Game.WatchVideo("UIConfirmTulip/btnWatch");
        Tap("UILevelGoalTulip/btnPlay");
        Expect(((1, 5), gems - 34), (Standing, CurrencyManager.GetGem()));

        // With three levels of the stage won, only gems buy a replay.
        Tulip.SetLevel(3);
        LoseAndRefuse();
        Check(!Game.CanTap("UIConfirmTulip/btnWatch"));
        Tap("UIConfirmTulip/btnClose");
        Game.WaitFor<UIGameLoseTulip>();
        Picture("lose");
        // Giving up takes the stage from level 3 back to 0 and the hearts from 5 to 4.
        Expect((0, 4), Standing);
        Tap("btnOk");
        var garden = Game.ClearUntil<UIEventTulip>();
        // The text is waited for, as it need not show the new progress as soon as the garden
        // opens.
        Game.WaitUntil(() => garden.txtProgress.Text == "0/5");
        Expect(5, HeartManager.GetHeart());
    }

    /// <summary>That costs a heart, but not the stage's progress.</summary>
    void CloseGameInLevel()
    {
        Tulip.SetLevel(4);
        EnterLevel();
        // Stops in the middle of the level. Quitting is then declined, so the restart below hits a
        // level still being played.
        Game.PlayEasyLevel(until: () => GamePlayManager.dataCount.num_cus > 1);
        Picture("level");
        Tap("btnPause", "btnQuit");
        Picture("quit");
        Tap("btnNo", "UIGamePause/btnContinue");
        Game.Restart();
        Game.ClearMap();
        Picture("map");
        // Hearts fall from 4 to 3, while level 4 is kept.
        Expect((4, 3), Standing);
        Tap("btnTulip");
        BuyHearts();
    }

    void BuyHearts()
    {
        // A known balance to buy from. The check below asks only for more hearts and fewer gems,
        // so it does not depend on the price.
        CurrencyManager.SetGem(100);
        Tap("btnAddHeart");
        Picture("hearts");
        Tap("UIBuyHeartTulip/btnBuy");
        Check(HeartEventManager.GetHeart() > 3 && CurrencyManager.GetGem() < 100);
    }

    /// <summary>
    /// Needs the level 4 set in CloseGameInLevel: one more win makes five and completes the stage.
    /// </summary>
    void FinishStage()
    {
        Win();
        // Read after the win but before the gift, so the difference is the gift's 5 gems alone.
        int gems = CurrencyManager.GetGem();
        Game.Run(1);
        Picture("growing");
        Game.WaitFor<UIBoxAuto>();
        Picture("gift");
        Game.TakeRewards();
        Picture("second_stage");
        Expect((1, gems + 5), (Tulip.GetCurrentStage(), CurrencyManager.GetGem()));
    }

    void BuyPack()
    {
        int gems = CurrencyManager.GetGem();
        Tap("UIEventTulip/btnTulipPack");
        Picture("pack");
        Game.Buy("UITulipPack/btnBuy");
        Game.TakeRewards();
        Expect((gems + 280, true), (CurrencyManager.GetGem(), HeartEventManager.IsUnLimit()));
        Expect(2, TulipPackManager.GetAvailablePackData()!.id);
    }

    void EndOfRound()
    {
        // The game is left for exactly the time remaining and not restarted, so the round ends
        // while the garden is open.
        Game.Leave(TimeSpan.FromSeconds(Tulip.GetTimeRemainEvent()));
        Game.Run(2);
        Picture("ended");
        Check(!Game.CanTap("UIEventTulip/btnPlay") && !Game.CanTap("btnTulipPack"));
        Tap("UIEventTulip/btnClose");
        Expect(AudioConstant.Bg_Map, Music);

        Game.Restart(after: TimeSpan.FromDays(5));
        Game.ClearUntil<UIEventTulip>();
        // Level, hearts, stage and pack must all be back at their first values.
        Expect(((0, 5), 0, 1), (Standing, Tulip.GetCurrentStage(), TulipPackManager.GetAvailablePackData()!.id));
    }
}
