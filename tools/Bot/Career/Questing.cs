using Lobbyhop.Host.Input;
using static CountType;

namespace Lobbyhop.Bot;

/// <summary>Does what the current chapter asks for outside the levels, by way of each quest's "Go" button.</summary>
sealed class Questing(WholeGame game)
{
    /// <summary>Boards of a mini-game that the player solves before leaving it.</summary>
    const int Boards = 4;

    /// <summary>The quests of the current chapter that have not reached their goal.</summary>
    public static IEnumerable<QuestItem> Open =>
        Chapter.list_quest.Where(static q => !ChapterManager.IsDone(q) && !ChapterManager.IsComplete(q));

    public static ChapterData Chapter => ChapterManager.Chapters[ChapterManager.GetCurrentChapterConfigIndex()];

    static TableGlobal Rules => TableManager.Instance.tableGlobal;
    static bool HasMiniGames => GameUtils.IsFeatureUnlocked(Rules.miniGameUnlock);
    Stage Stage => game.Stage;

    public static bool AsksFor(BoostType booster) =>
        Open.Any(q => q.config_count is { count_type: boost_use_specific } count && count.boost_type == $"{booster}");

    /// <summary>One step of every quest that can be advanced now.</summary>
    public void Advance()
    {
        if (!ChapterManager.IsChapterUnlocked()) return;
        foreach (var quest in Open)
        {
            if (ErrandFor(quest.config_count) is not { } errand) continue;
            game.Tap("btnChapter");
            game.WaitFor<ChapterController>();
            game.Tap(Stage.FindAll<ChapterItem>().First(row => row.currentConfig == quest).btnGo);
            errand();
            game.ClearMap();
        }
    }

    /// <summary>Null for what comes with playing, and for what is still locked or too dear.</summary>
    Action? ErrandFor(ConfigCount count) => count.count_type switch
    {
        watch_ad when GameUtils.IsFeatureUnlocked(Rules.watchAdsUnlock) && WatchAdsManager.CanWatchAds() => WatchLadderVideo,
        watch_ad_luckybox => OpenLuckyChest,
        chat_send_msg when ChatManager.IsUnLock() => SayHello,
        chat_ask_heart when ChatManager.IsUnLock() => AskForHearts,
        boost_buy_any when CurrencyManager.GetGem() >= SuperStaff.cost_shop => BuyBoosters,
        fashion_own_style_male or fashion_own_style_female when Wardrobe.Affordable(count.fashion_id) is { } outfit =>
            () => new Wardrobe(game).Buy(outfit),
        minigame_play_any or minigame_play_specific or minigame_use_boost when HasMiniGames && TicketMiniGameManager.CanPlay() =>
            () => PlayMiniGame(count),
        minigame_buy_item_shop when HasMiniGames && DataMiniGame.GetNumRuby() >= CheapestForRubies.cost =>
            () => game.Tap($"{CheapestForRubies.type}/btnBuy"),
        _ => null,
    };

    static BoostData SuperStaff => TableManager.Instance.tableBooster.GetBoostData(BoostType.SuperStaff)!;
    static ShopMiniGameModel CheapestForRubies => TableManager.Instance.tableShopMiniGame.shop_data.MinBy(static row => row.cost)!;

    void WatchLadderVideo()
    {
        game.WatchVideo("UIWatchAds/btnWatchAds");
        game.Run(3);
    }

    void OpenLuckyChest()
    {
        game.WatchVideo("btnBox");
        game.Tap("btnCloseAnimDone");
    }

    void SayHello() => Chat(() =>
    {
        game.Tap("btnChat");
        Stage.Keyboard.Typed("Hello from the seaside!");
        Stage.Keyboard.Pressed(Key.Enter, default);
    });

    void AskForHearts() => Chat(() => game.Tap("btnAskHeart"));

    void Chat(Action send)
    {
        var chat = game.WaitFor<UIChat>();
        game.WaitForThreads(() => chat.scrollView.Count > 0);
        int open = Open.Count();
        send();
        game.WaitForThreads(() => Open.Count() < open);
        game.Tap("btnCloseChat");
    }

    void BuyBoosters()
    {
        game.WaitFor<BoostItem>();
        game.Tap(Stage.FindAll<BoostItem>().First(static cell => cell.Type == BoostType.SuperStaff).btnBuy);
    }

    void PlayMiniGame(ConfigCount count)
    {
        // The memory cards' hint can be used at any moment.
        int id = count.game_id > 0 ? count.game_id : (int)MinigameType.MemoryCard;
        game.Tap(TableManager.Instance.tableMiniGame.config.First(row => row.game_id == id).game_name + "/btnPlay");
        var screen = game.WaitFor<MiniGameScreen>();
        game.ClearUntil(() => !screen.HasOpenPanel, "the mini-game's board");
        if (count.count_type == minigame_use_boost) UseHint(screen);
        for (int board = 0; board < Boards && screen is PromotableGame { HasOpenPanel: false } solvable; board++)
        {
            game.Run(2);
            game.Solve(solvable);
        }
    }

    void UseHint(MiniGameScreen screen)
    {
        game.Tap("btnHint");
        if (!screen.uiBuyBoost.IsShowing) return;
        game.WatchVideo("btnAds");
        game.Tap("btnHint");
    }
}
