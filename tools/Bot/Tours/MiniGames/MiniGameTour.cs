namespace Lobbyhop.Bot;

/// <summary>The ways through the hub and the panels that all mini-games share.</summary>
abstract class MiniGameTour : Tour
{
    protected static readonly Start hubIsOpen = new() { Hotel = 2, Won = 6, Gems = 100 };

    protected static int Gems => CurrencyManager.GetGem();
    protected static int Tickets => DataMiniGame.GetTicket();
    protected static int Rubies => DataMiniGame.GetNumRuby();
    protected static bool IsTopBarShown => TopBarManager.Instance.topBarController!.Node.Scale != Vector2.Zero;

    protected static int Boosters(BoostType type) => DataMiniGame.GetMiniGameBoosterQuantity(type);

    /// <summary>From a new start into the game with that name in the hub.</summary>
    protected T Enter<T>(string name) where T : MiniGameScreen
    {
        Begin(hubIsOpen);
        Tap("btnMiniGame", name + "/btnPlay");
        Expect(2, Tickets);
        Check(!IsTopBarShown && !Game.Popups.Any());
        return Game.WaitFor<T>();
    }

    protected void ReadHelp(PromotableGame game)
    {
        Picture("rules");
        Game.Run(3);
        Tap("btnBgTut");
        Picture("notes");
        Check(game.clock.Fill > .99f, "the clock waits for the help");
        Tap("btnBgTut");
        Check(!game.HasOpenPanel);
    }

    protected void WaitFor(MiniGamePanel panel)
    {
        Game.WaitUntil(() => panel.IsShowing, 200, panel.Node.Name);
        Game.Run(.5f);
    }

    /// <summary>Opens the pause panel in that way, waits, and goes on.</summary>
    protected void Pause(MiniGameScreen game, Action open)
    {
        open();
        WaitFor(game.uiPause);
        Picture("paused");
        float left = game.clock.Fill;
        Game.Run(5);
        Expect(left, game.clock.Fill);
        Tap("btnContinue");
        Check(game.clock.Fill > left - .1f, "the pause has cost no time");
    }

    protected void Pay(MiniGameOffer offer, int price)
    {
        WaitFor(offer);
        Picture(offer.Node.Name);
        int gems = Gems;
        Game.Tap(offer.btnGem);
        Expect(gems - price, Gems);
        Check(!offer.IsShowing && !IsTopBarShown);
    }

    protected void Refuse(params MiniGameOffer[] offers)
    {
        foreach (var offer in offers)
        {
            WaitFor(offer);
            Game.Tap(offer.btnClose);
        }
    }

    /// <summary>With none left, the booster's button sells it: once for gems, once for a video.</summary>
    protected void BuyBooster(MiniGameScreen game, MiniGameBoosterButton button)
    {
        var row = TableManager.Instance.tableMiniGameBooster.GetMiniGameBoostData(button.type)!;
        int gems = Gems;
        OpenOffer();
        Picture("buy_booster");
        var reports = Reports.Watch();
        Game.Tap(game.uiBuyBoost.btnGem);
        Check(reports.Select(static report => report.Name).Intersect(["GemChange", "BoostPurchase"]).ToArray() is ["BoostPurchase", _]);
        Expect((row.quantity, gems - row.cost), (Boosters(button.type), Gems));
        OpenOffer();
        Game.WatchVideo("btnAds");
        Expect((row.quantity_ads, gems - row.cost), (Boosters(button.type), Gems));
        Check(!game.HasOpenPanel && !IsTopBarShown);

        void OpenOffer()
        {
            DataMiniGame.MinusBooster(button.type, Boosters(button.type));
            Game.Tap(button);
        }
    }

    /// <summary>The finish panel has granted these rubies to a player who had none. Claim adds nothing.</summary>
    protected void Claim(MiniGameScreen game, int rubies)
    {
        WaitFor(game.uiFinish);
        Picture("finish");
        Expect((rubies, game.currentScore), (Rubies, game.BestScore));
        Check(!Game.CanTap("btnReplay") && !Game.CanTap("btnClose"));
        Tap("btnClaim");
        Game.Run(1.5f);
        Picture("claimed");
        Expect(rubies, Rubies);
        Check(!IsTopBarShown);
    }

    /// <summary>From the finish panel to the hub, and from there to the map.</summary>
    protected void Leave(MiniGameScreen game)
    {
        Game.Tap(game.uiFinish.btnClose);
        Game.WaitFor<UIMiniGame>();
        Check(!game.Alive && IsTopBarShown);
        Game.ClearMap();
    }
}
