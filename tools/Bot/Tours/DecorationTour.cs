/*
 * Plays the villa from start to finish and keeps count of cards, gems and the style of the sofa.
 * FollowTutorial spends the first card, WinMissingCards earns the next ones in levels, Restyle
 * changes the sofa for gems and for videos, and DecorateEverything does the other items with cards
 * set directly. ConvertSpareCards then trades the rest for coins. The steps depend on this order,
 * because each starts from the screen and the balances that the one before left.
 */
using Decorate;

namespace Lobbyhop.Bot;

/// <summary>The villa from its tutorial to its last gift: cards won, items decorated and restyled, the spare cards converted.</summary>
sealed class DecorationTour : Tour
{
    /// <summary>
    /// Left over on purpose by DecorateEverything, so that ConvertSpareCards has something to
    /// convert.
    /// </summary>
    const int SpareCards = 7;

    static int Cards => CurrencyManager.GetCardDeco();
    static int Gems => CurrencyManager.GetGem();
    static DecorateDataManager Files => DecorateDataManager.Instance;
    static UIChooseItem Chooser => UIDecorateController.Instance!.uiChooseItem;
    /// <summary>
    /// The sofa is item 1, and its saved index is the number of the chosen variant.
    /// </summary>
    static int SofaStyle => DecorateManager.Saved.GetModel(1).idx_use;

    protected override void Play()
    {
        string[] tutorials = ["mtut_deco", "deco_tut", "deco_infor", "deco_backmap"];
        Begin(new() { Won = 10, Upgraded = true, Gems = 50, Tutorials = tutorials }, clearMap: false);
        FollowTutorial();
        WinMissingCards();
        Restyle();
        DecorateEverything();
        ConvertSpareCards();
    }

    void FollowTutorial()
    {
        Game.ClearUntil<UIDecorateController>();
        TapLight("ruin");
        TapLight("first_task");
        Game.WaitUntil(() => Chooser.IsOpen);
        TapLight("first_choice");
        TapLight("save");
        // The tutorial uses up the cards and saves the first style. WinMissingCards counts on
        // starting from 0.
        Expect((0, 1), (Cards, SofaStyle));
        TapLight("hold");
        Game.Tap(Chooser.btnCancel);
        TapLight("no_cards");
        Game.Run(1.5f);
        Picture("info");
        Tap("UIDecorateInfor/btnOutSide");
        TapLight("back");
        Check(!TutorialMapManager.Instance.IsRunning);
    }

    void TapLight(string picture)
    {
        // Gives the spotlight time to settle before the picture. The step fails if there is no
        // spotlight to follow.
        Game.Run(1.5f);
        Picture(picture);
        Check(Game.FollowSpotlight());
        Game.Run(.3f);
    }

    /// <summary>
    /// Works only while the task list is open, since the row is looked up on the stage.
    /// </summary>
    void Do(ItemInfor item) => Game.Tap(Stage.FindAll<ItemTask>().First(row => row.itemInfor == item).btnDo);

    void WinMissingCards()
    {
        var next = Files.GetListItemInforToDo()[0];
        Tap("btnMenu");
        Do(next);
        Expect($"{next.card_require}", Game.WaitFor<UIRequireCard>().txtNumCard.Text);
        Picture("more_cards");
        Tap("UIRequireCard/btnPlay");
        Game.ClearUntil<LevelGoalController>();
        Game.ClearMap();
        for (int won = 0; won < 2; won++)
        {
            // The dot must stay off before both wins and light up only after the second, when the
            // cards suffice for the next item.
            Check(!Stage.Find<DecorateButton>()!.redDot!.Active);
            Game.WinLevel();
            Game.ClearMap();
        }
        Expect(next.card_require, Cards);
        Check(Stage.Find<DecorateButton>()!.redDot!.Active);
        Picture("map");
        Enter();
    }

    void Enter()
    {
        Tap("btnDecorate");
        Game.WaitUntil(() => Game.CanTap("btnMenu"));
    }

    void HoldSofa()
    {
        var sofa = Stage.FindAll<Decorate.TouchArea>().First(static touch => touch.resourceFile.id == 1);
        var place = Game.Finger.PlaceOf(sofa.Node);
        Stage.Pointers.Down(place);
        // The finger stays down for .85 seconds in all, with a picture in the middle of the hold.
        // The .7 seconds after the release let the chooser open.
        Game.Run(.35f);
        Picture("holding");
        Game.Run(.5f);
        Stage.Pointers.Up(place);
        Game.Run(.7f);
    }

    void Restyle()
    {
        int gems = Gems;
        int price = Files.GetItemInfor(1)!.price;
        HoldSofa();
        Tap("variant2");
        Picture("for_sale");
        Tap("btnGem");
        Expect((2, gems - price), (SofaStyle, Gems));

        HoldSofa();
        Tap("variant3");
        // Each video lowers the price by a fixed step until nothing is left. With a price of 50
        // and a step of 20 the button reads 50, 30 and 10, and the third video buys the style.
        for (int left = price; left > 0; left -= TableManager.Instance.tableGlobal.gemReduceWatchAdsDeco)
        {
            Expect($"{left}", Chooser.txtGem.Text);
            Game.WatchVideo("btnAds");
        }
        // The gems are the same as after the second style, so the videos paid for the third one
        // alone. The chooser closes by itself.
        Expect((3, gems - price, false), (SofaStyle, Gems, Chooser.IsOpen));
        Game.Run(1);
    }

    void DecorateEverything()
    {
        var gifts = Files.reward_stage_data.SelectMany(static stage => stage.gift_item_data).SelectMany(static gift => gift.rewards);
        // Gems to expect at the end: those owned now plus the ones in the gifts of all stages.
        int gems = Gems + gifts.Where(static reward => reward.type == RewardType.Gem).Sum(static reward => reward.number);
        // Overwrites the cards won so far with the need of all items, less the 1 card for the
        // sofa, which is done already, plus the spare ones.
        CurrencyManager.SetCardDeco(Files.Items.Sum(static item => item.card_require) - 1 + SpareCards);
        foreach (var item in Files.Items.Skip(1))
        {
            OpenTasks();
            if (item.item_id == 8) ShowGift();
            Do(item);
            // Spreads the choices over the variants, from 1 up to their number. With three
            // variants item 5 gets 5 % 3 + 1 = 3.
            Tap($"variant{item.item_id % ItemInfor.Variants + 1}");
            if (item.item_id is 6 or 12 or 30) Picture("choosing");
            Tap("btnYes");
            if (item.item_id == 5) Picture("salon");
        }
        Game.Finger.Wheel(UIDecorateController.Instance!.Node, -10);
        Game.Run(1);
        Picture("villa");
        // The last gifts are handed out when the list opens, so this must come before the gems are
        // compared.
        OpenTasks();
        Check(UITaskDecorate.Instance!.txtFinish.Active);
        Picture("finished");
        Expect((gems, SpareCards), (Gems, Cards));
    }

    /// <summary>Takes the gifts that the list hands out.</summary>
    void OpenTasks()
    {
        Tap("btnMenu");
        // Gifts lie over the list and may come one after another. The info button can be tapped
        // only when none is left.
        while (!Game.CanTap("btnInfor"))
        {
            Game.TakeRewards();
            Game.Run(.1f);
        }
    }

    void ShowGift()
    {
        Tap("giftFinal");
        Picture("tasks");
    }

    /// <summary>The player leaves without closing the list, and the map sends them back.</summary>
    void ConvertSpareCards()
    {
        // Worked out before the restart, while the spare cards still exist.
        int coins = CurrencyManager.GetCoin(1) + SpareCards * TableManager.Instance.tableGlobal.decorateCardToCoinRate;
        Game.Restart();
        Game.WaitFor<UIDecorateConvert>(60);
        Picture("convert");
        Tap("btnConvert");
        Game.ClearMap();
        Expect((coins, 0), (CurrencyManager.GetCoin(1), Cards));
        Check(!Game.CanTap("btnDecorate"));
        // With the villa finished and converted, a won level must bring no more cards.
        Game.WinLevel();
        Expect(0, Cards);
    }
}
