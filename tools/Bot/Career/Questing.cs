using Lobbyhop.Host.Input;
using static CountType;

namespace Lobbyhop.Bot;

/// <summary>Does what the current chapter asks for outside the levels, by way of each quest's "Go" button.</summary>
sealed class Questing(WholeGame game, float reaction)
{
    /// <summary>Boards of a mini-game that the player solves before leaving it.</summary>
    const int Boards = 4;

    /// <summary>Taps in the chat that may miss one after the other.</summary>
    const int MostMisses = 20;

    /// <summary>The quests of the current chapter that have not reached their goal.</summary>
    public static IEnumerable<QuestItem> Open =>
        Chapter.list_quest.Where(static q => !ChapterManager.IsDone(q) && !ChapterManager.IsComplete(q));

    public static ChapterData Chapter => ChapterManager.Chapters[ChapterManager.GetCurrentChapterConfigIndex()];

    static TableGlobal Rules => TableManager.Instance.tableGlobal;
    static bool HasMiniGames => GameUtils.IsFeatureUnlocked(Rules.miniGameUnlock);
    Stage Stage => game.Stage;

    public static bool AsksFor(CountType kind) => Open.Any(quest => quest.config_count.count_type == kind);

    /// <summary>If any booster will do, it is one that the player has.</summary>
    public static bool AsksFor(BoostType booster) => (AsksFor(boost_use_any) && CurrencyManager.GetBoosterQuantity(booster) > 0)
        || Open.Any(q => q.config_count is { count_type: boost_use_specific } count && count.boost_type == $"{booster}");

    /// <summary>One step of every quest that can be advanced now.</summary>
    public void Advance()
    {
        if (!ChapterManager.IsChapterUnlocked()) return;
        foreach (var quest in Open)
        {
            if (ErrandFor(quest.config_count) is not { } errand) continue;
            game.Tap("btnChapter");
            game.WaitFor<ChapterController>().scrollView.MoveTo(Chapter.list_quest.IndexOf(quest));
            game.Run(.2f);
            game.Tap(Stage.FindAll<ChapterItem>().First(row => row.currentConfig == quest).btnGo);
            errand();
            game.ClearMap();
        }
    }

    /// <summary>Null for what comes with playing, and for what is still locked or too dear.</summary>
    Action? ErrandFor(ConfigCount count) => count.count_type switch
    {
        watch_ad when GameUtils.IsFeatureUnlocked(Rules.watchAdsUnlock) && WatchAdsManager.CanWatchAds() => ClimbLadder,
        watch_ad_luckybox => OpenLuckyChest,
        chat_send_msg when ChatManager.IsUnLock() => SayHello,
        chat_ask_heart when ChatManager.IsUnLock() => AskForHearts,
        chat_send_heart when ChatManager.IsUnLock() => GiveHeart,
        boost_buy_any or boost_buy_specific or gem_spend when CurrencyManager.GetGem() >= BoosterFor(count).cost_shop =>
            () => BuyBoosters((BoostType)BoosterFor(count).type),
        fashion_own_style_male or fashion_own_style_female when Wardrobe.Affordable(count.fashion_id) is { } outfit =>
            () => new Wardrobe(game).Buy(outfit),
        event_complete_level when CanTour => PlayTourLevel,
        minigame_play_any or minigame_play_specific or minigame_use_boost or minigame_reach_score or minigame_reach_score_specific
            or minigame_reach_best_score_multi when HasMiniGames && TicketMiniGameManager.CanPlay() =>
            () => PlayMiniGame(count),
        minigame_buy_item_shop when HasMiniGames && DataMiniGame.GetNumRuby() >= CheapestForRubies.cost =>
            () => game.Tap($"{CheapestForRubies.type}/btnBuy"),
        _ => null,
    };

    static bool CanTour => EventWT.EventManagers.GetTimeRemainEvent() > 0 && EventWT.HeartEventManager.CanPlay();

    static BoostData BoosterFor(ConfigCount count) => TableManager.Instance.tableBooster
        .GetBoostData(Enum.TryParse(count.boost_type, out BoostType named) ? named : BoostType.SuperStaff)!;
    static ShopMiniGameModel CheapestForRubies => TableManager.Instance.tableShopMiniGame.shop_data.MinBy(static row => row.cost)!;

    /// <summary>Until it makes the player wait.</summary>
    void ClimbLadder()
    {
        while (WatchAdsManager.CanWatchAds())
        {
            game.WatchVideo("UIWatchAds/btnWatchAds");
            game.Run(3);
            if (Stage.Find<UIGameReward>() != null) game.TakeRewards();
        }
    }

    void OpenLuckyChest()
    {
        game.WatchVideo("btnBox");
        game.Tap("btnCloseAnimDone");
    }

    void SayHello() => Chat(_ =>
    {
        TapInChat("btnChat");
        Stage.Keyboard.Typed("Hello from the seaside!");
        Stage.Keyboard.Pressed(Key.Enter, default);
        return true;
    });

    void AskForHearts() => Chat(_ =>
    {
        TapInChat("btnAskHeart");
        return true;
    });

    /// <summary>A player without a name is asked for one first.</summary>
    void TapInChat(string button)
    {
        game.Tap(button);
        if (game.Popups.Last() is not UIUserProfile) return;
        game.ClearUntil(static () => !GameUtils.NeedChangeName(), "a name");
        game.Tap(button);
    }

    /// <summary>To whoever asked last. Now and then nobody does.</summary>
    void GiveHeart() => Chat(chat =>
    {
        for (int message = chat.scrollView.Count; message >= 0; message -= 3)
        {
            chat.scrollView.MoveTo(message);
            game.Frame();
            if (Stage.FindAll<MsgAskHeartItem>().Any(request => game.Finger.Tap(request.btnHelp))) return true;
        }
        return false;
    });

    /// <param name="send">False if there was nothing to send.</param>
    void Chat(Func<UIChat, bool> send)
    {
        var chat = game.WaitFor<UIChat>();
        game.WaitForThreads(() => chat.scrollView.Count > 0);
        int open = Open.Count();
        // What arrives in the same moment can move the list away under a tap, so only the quest tells whether the server got it.
        for (int misses = 0; Open.Count() == open && send(chat); misses++)
        {
            if (misses == MostMisses) throw game.Failure("Nothing counts that is sent in the chat");
            int looks = 1000;
            game.WaitForThreads(() => Open.Count() != open || looks-- == 0);
        }
        game.Tap("btnCloseChat");
    }

    void BuyBoosters(BoostType type)
    {
        game.WaitFor<BoostItem>();
        game.Tap(Stage.FindAll<BoostItem>().First(cell => cell.Type == type).btnBuy);
    }

    /// <summary>It may lie in another hotel, from where the player returns.</summary>
    void PlayTourLevel()
    {
        int home = GamePlayManager.currentHotel;
        game.Tap("UIWorldTour/btnPlay");
        game.Tap(game.WaitFor<LevelGoalController>().btnPlay);
        game.PlayLevel(reaction);
        game.ClearMap();
        MapController.Instance!.OnChooseHotel(home, 1, null);
    }

    void PlayMiniGame(ConfigCount count)
    {
        // The memory cards' hint can be used at any moment.
        int id = count.game_id > 0 ? count.game_id : (int)MinigameType.MemoryCard;
        game.Tap(TableManager.Instance.tableMiniGame.config.First(row => row.game_id == id).game_name + "/btnPlay");
        var screen = game.WaitFor<MiniGameScreen>();
        game.ClearUntil(() => !screen.HasOpenPanel, "the mini-game's board");
        if (count.count_type == minigame_use_boost) UseHint(screen);
        bool needsRecord = count.count_type == minigame_reach_best_score_multi;
        for (int board = 0; !screen.HasOpenPanel && (board < Boards || (needsRecord && screen.currentScore <= screen.BestScore)); board++)
        {
            game.Run(2);
            Solve(screen);
        }
        // Whoever quits this one gets nothing for it.
        if (screen is not LinkDot.GamePlayManager { HasOpenPanel: false } timed) return;
        game.WaitUntil(() => timed.uiTimeUp.IsShowing, 200);
        game.Tap("btnOk");
    }

    void Solve(MiniGameScreen screen)
    {
        if (screen is PromotableGame solvable) game.Solve(solvable);
        if (screen is LinkDot.GamePlayManager dots)
            LinkDotTour.SolutionOf(dots).ForEach(line => game.Drag(LinkDotTour.CornersOf(line, dots, game.Finger)));
    }

    void UseHint(MiniGameScreen screen)
    {
        game.Tap("btnHint");
        if (!screen.uiBuyBoost.IsShowing) return;
        game.WatchVideo("btnAds");
        game.Tap("btnHint");
    }
}
