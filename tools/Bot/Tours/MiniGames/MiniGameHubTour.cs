/*
 * Plays the mini games first as promotions after a lost level, then from their hub. The hub steps
 * share one start and hand their balances on: the tutorial spends one of 3 tickets, and the steps
 * after it use up, win back and buy tickets until the coins run out too. Some steps edit the
 * loaded game table or the tickets directly to reach a state quickly. The last step begins anew to
 * enter the hub from above two other popups.
 */
namespace Lobbyhop.Bot;

/// <summary>The promoted games, then the hub: its tutorial, tickets, a damaged package, the shop and both conversions.</summary>
sealed class MiniGameHubTour : MiniGameTour
{
    /// <summary>
    /// This is the loaded table itself, so a change to is_coming_soon affects the game at once and
    /// stays until it is set back.
    /// </summary>
    static List<MiniGameModel> Games => TableManager.Instance.tableMiniGame.config;

    protected override void Play()
    {
        // Clears the mark of an earlier offer before the start, so that the promotion comes up on
        // the map.
        var neverOffered = new Start { Won = 24, Prepare = static () => DataManager.Get().minigame.SetInt(MiniGamePromote.WasOffered, 0) };
        Begin(neverOffered, clearMap: false);
        Game.ClearUntil<UIMiniGamePromote>();
        Game.ClearMap();
        foreach (int gameId in new[] { 1, 2, 3 }) PlayPromoted(gameId);

        Begin(hubIsOpen with { Coins = 12_050, Tutorials = ["minigame_unlock"] }, clearMap: false);
        FollowTutorial();
        TapComingSoon();
        FetchDamagedGame();
        RunOutOfTickets();
        BuyStones();
        Shop();
        GoEarnCoins();
        ComeThroughTwoPopups();
    }

    /// <summary>On a new day, when only that game can be promoted.</summary>
    void PlayPromoted(int gameId)
    {
        // A prize is given once a day, so each game needs a new day. The others are marked as
        // coming soon, which leaves one game to promote.
        Game.Leave(TimeSpan.FromDays(1));
        Games.ForEach(game => game.is_coming_soon = game.game_id == gameId ? 0 : 1);
        Check(IsOfferedAfterLoss());
        Game.WaitFor<UIMiniGamePromote>();
        Picture("promotion");
        int gems = Gems;
        Tap("UIMiniGamePromote/btnPlay");
        var game = Game.WaitFor<PromotableGame>();
        Picture("promoted_game");
        // The first try is left to run out, which must count as one loss and offer a retry.
        WaitFor(game.uiRetry);
        Expect(1, MiniGamePromote.playedLevelLoseCount);
        Picture("retry");
        Tap("btnRetry");
        Game.Solve(game);
        WaitFor(game.uiGameWin);
        Picture("prize");
        // The brief form of the win panel is left by its close button, the full one by claiming.
        Game.Tap(game.uiGameWin.isBrief ? game.uiGameWin.btnClose : game.uiGameWin.btnClaim);
        Game.WaitUntil(() => !game.Alive);
        // Checked once the game is gone. The prize is added to the gems, and the 3 tickets show
        // that a promoted game costs none.
        Expect((gems + TableManager.Instance.tableGlobal.rewardMiniGamePromote[0].number, 3), (Gems, Tickets));
        Check(IsTopBarShown && TopBarManager.Instance.topBarController!.coinRoot.IsActive && !Game.Popups.Any());
        Check(!IsOfferedAfterLoss(), "one prize a day");
        LoseTooOften(gameId, gameId == 1 ? "btnClose" : "btnOk");
    }

    /// <summary>In play there is always another try, so only this tour sees that panel.</summary>
    void LoseTooOften(int gameId, string button)
    {
        // Starts the promoted game directly and shows its lose panel by hand, since normal play
        // does not reach it.
        MiniGameController.Instance.InitGame(Games.Find(game => game.game_id == gameId)!, playPromote: true);
        var game = Game.WaitFor<PromotableGame>();
        game.uiGameLose.Show();
        WaitFor(game.uiGameLose);
        Picture("promotion_over");
        Tap($"uiGameLose/{button}");
        Game.WaitUntil(() => !game.Alive);
        // Clears the lost tries, so that the next promoted game counts its first loss as 1 again.
        MiniGamePromote.ResetPlayLoseCount();
    }

    /// <summary>
    /// Reports a lost level, then runs the promotion step with a callback that stands for going on
    /// without an offer. If the callback has not run by the time the call returns, a promotion was
    /// shown.
    /// </summary>
    static bool IsOfferedAfterLoss()
    {
        LevelManager.OnGameLose(regionId: 1, hotelId: 1, levelId: 25);
        bool wentOn = false;
        MiniGamePromote.CanAutoPopup(() => wentOn = true)();
        return !wentOn;
    }

    void FollowTutorial()
    {
        Game.ClearUntil(() => TutorialMapManager.Instance.tutorialMapData?.save_key == "minigame_unlock", "the tutorial");
        Check(UIMap.Instance!.btnMiniGame.redDot!.Active);
        for (int step = 1; step <= 4; step++)
        {
            // Each step needs a moment before its spotlight can be followed. The fourth leads into
            // ball sort and takes one ticket, from 3 to 2.
            Game.Run(1.5f);
            Picture("tutorial");
            Game.FollowSpotlight();
        }
        var game = Game.WaitFor<PromotableGame>();
        Expect((MinigameType.BallSort, 2), (game.Traits.Type, Tickets));
        Tap("btnBgTut", "btnBgTut");
        QuitToHub();
        // The dot must go out once the hub was visited. The callback stays set while the hub is
        // open and is checked again when Shop closes it.
        Check(!UIMap.Instance.btnMiniGame.redDot.Active && UIMiniGame.nextCallBack != null);
    }

    /// <summary>
    /// Quitting a run shows the finish panel first, and closing that leads back to the hub.
    /// </summary>
    void QuitToHub() => Tap("btnPause", "btnQuit", "uiFinish/btnClose");

    void TapComingSoon()
    {
        Games[1].is_coming_soon = 1;
        Tap("memory_grid/btnPlay");
        Picture("coming_soon");
        Tap("btnYes");
        Expect((2, false), (Tickets, MiniGameController.Instance.IsPlaying()));
        // Put back because the table is shared with the later steps.
        Games[1].is_coming_soon = 0;
    }

    /// <summary>It costs no ticket, and the next tap fetches it again.</summary>
    void FetchDamagedGame()
    {
        // The text is not valid JSON, so opening the game must log one error and leave the 2
        // tickets alone.
        File.WriteAllText(Path.Combine(Game.DataFolder, "MiniGameResource/CardGame/DataFile.json"), "damaged");
        Tap("memory_card/btnPlay");
        Expect((1, 2, true), (LoggedErrors.Take().Length, Tickets, IsTopBarShown));
        Tap("btnYes");
        Picture("hub");
        Tap("memory_card/btnPlay");
        Game.WaitUntil(() => MiniGameController.CheckFileDownloaded(Games[2]));
        // This tap starts the fetched game and takes a ticket, leaving one.
        Tap("memory_card/btnPlay", "btnBgTut", "btnBgTut", "btnPause", "btnQuit");
    }

    void RunOutOfTickets()
    {
        // The first replay uses the last ticket. The second finds none and opens the ticket offer.
        Tap("btnReplay", "btnPause", "btnQuit", "btnReplay");
        Picture("tickets");
        Expect(0, Tickets);
        Game.WatchVideo("UIBuyTicketMiniGame/btnWatch");
        Expect((1, false), (Tickets, IsTopBarShown));
        Tap("uiFinish/btnClose");
        // An hour away brings back one ticket, from 1 to 2. Buying the third costs 10 gems and
        // turns the add button off, as 3 is the limit.
        Game.Leave(TimeSpan.FromHours(1));
        Game.Run(1.5f);
        Expect("2", UIMiniGame.Instance!.txtTicket.Text);

        int gems = Gems;
        Tap("btnAddTicket", "UIBuyTicketMiniGame/btnBuy");
        Game.Run(1);
        Expect((3, gems - 10, false), (Tickets, Gems, Game.CanTap("btnAddTicket")));
    }

    void BuyStones()
    {
        // Takes all 3 tickets away, so that playing leads to the offer where stones can be used.
        DataMiniGame.CostTicket(3);
        TicketMiniGameManager.SetRecoverTime();
        int coins = CurrencyManager.GetCoin(2);
        Tap("link_dot/btnPlay", "btnStone", "btnChooseHotel");
        Picture("hotels");
        Tap("hotelPanel/hotel2");
        Picture("stones");
        Game.Type("input", "9x99999");
        Check(!Game.CanTap("btnOk"));
        Game.Type("input", "101");
        // The minus button turns 101 into 100 stones, which cost 1,000 coins of hotel 2, or 10
        // coins each. All 100 then buy one ticket.
        Tap("btnMinus", "btnOk", "UIConvertStoneMiniGame/btnClose");
        Expect((100, coins - 1_000), (DataMiniGame.GetNumStone(), CurrencyManager.GetCoin(2)));
        Tap("btnStone");
        Expect((0, 1), (DataMiniGame.GetNumStone(), Tickets));
    }

    void Shop()
    {
        DataMiniGame.AddRuby(44);
        Tap("UIMiniGame/btnShop", "MINI_GAME_UNDO/btnBuy");
        Picture("shop");
        Expect((29, 4), (Rubies, Boosters(BoostType.MiniGameUndo)));

        int gems = Gems;
        Tap("TICKET_MINI_GAME/btnBuy");
        Picture("rubies");
        // The 29 rubies do not cover the ticket, so 4 gems buy the missing ones. The purchase then
        // takes them all and leaves 0.
        Tap("UIConvertRuby/btnBuy");
        Expect((0, gems - 4, 2), (Rubies, Gems, Tickets));
        var unseen = Game.Stage.FindAll<MiniShopItem>().ToList();
        // Drops the cards already visible in full, then those seen after each of two page turns. A
        // card cut off at the edge on every page would remain and fail the check.
        unseen.RemoveAll(IsWhollyInView);
        for (int page = 0; page < 2; page++)
        {
            Tap("btnNext");
            unseen.RemoveAll(IsWhollyInView);
        }
        Check(unseen is [], "the arrows show every card whole");
        Picture("shop_end");
        Check(!Game.CanTap("btnNext") && Game.CanTap("btnBack"));
        Tap("btnAddRuby");
        Game.WaitFor<ShopController>();
        Picture("store");
        Tap("UIShop/btnClose", "UIMiniGame/btnClose");
        Check(UIMiniGame.nextCallBack == null);
        Game.ClearMap();
    }

    static bool IsWhollyInView(MiniShopItem card)
    {
        // Measures the card's centre from the middle of the view. In a view 600 wide a card 200
        // wide may be up to 200 off centre, where its edge just meets the border at 300.
        var view = card.Node.GetAbove<MiniGameScrollShop>()!.scroll.Node;
        return Math.Abs(view.ToLocal(card.Node.WorldPosition).X) <= (view.Width - card.Node.Width) / 2;
    }

    /// <summary>Without tickets, stones or coins, the way leads out of the game to the next hotel level.</summary>
    void GoEarnCoins()
    {
        CurrencyManager.SetCoin(1, 0);
        // One coin short of a single stone, so the stone offer can only send the player to earn
        // more. One ticket is left for ball sort, and the replay finds none.
        CurrencyManager.SetCoin(2, 9);
        DataMiniGame.CostTicket(1);
        Tap("btnMiniGame", "ball_sort/btnPlay", "btnPause", "btnQuit", "btnReplay", "btnStone");
        Picture("no_coins");
        Tap("btnYes");
        Game.WaitFor<LevelGoalController>();
        Check(!MiniGameController.Instance.IsPlaying() && IsTopBarShown);
    }

    /// <summary>The quests lead to the achievements, and those to the hub. Each has its counters on the top bar.</summary>
    void ComeThroughTwoPopups()
    {
        Begin(hubIsOpen);
        Game.Open("UIChapter");
        Game.Open("UIAchievement");
        Game.Open("UIMiniGame");
        Tap("ball_sort/btnPlay");
        // Starting a game must hide the top bar even though two popups with counters of their own
        // lie beneath the hub.
        Check(MiniGameController.Instance.IsPlaying() && !IsTopBarShown);
    }
}
