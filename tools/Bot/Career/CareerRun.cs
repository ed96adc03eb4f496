using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Bot;

/// <summary>A newcomer plays the whole game, a while each day, until a level begins or nothing goes on any more.</summary>
public sealed class CareerRun : IDisposable
{
    /// <summary>Seconds of game time in which something has to get on.</summary>
    const float Patience = 60;

    /// <summary>Nobody loses a level so often and goes on.</summary>
    const int MostTries = 30;

    /// <summary>Levels that a chapter may take beyond the one that it asks for.</summary>
    const int MostExtraLevels = 6;

    static readonly TimeSpan playedADay = TimeSpan.FromMinutes(40);

    readonly WholeGame game;
    readonly Newcomer newcomer;
    readonly Diary diary;
    readonly Ledger ledger;
    readonly Arrivals arrivals;
    readonly Encounters encounters;
    readonly float reaction;
    readonly string? pictures;
    DateTime morning;
    bool hasErrands = true, isOnErrands, isFirstVisitToday = true;
    int picture;

    /// <param name="pictures">A folder for what the player sees at each tap outside the running levels; or null.</param>
    public CareerRun(Start start, float reaction, string? pictures)
    {
        this.pictures = pictures;
        this.reaction = reaction;
        game = new(start);
        newcomer = new(game, reaction);
        diary = new(game);
        ledger = new(game);
        arrivals = new(game);
        encounters = new(game);
        game.FramePassed += Look;
        diary.Begin();
        BeginDay();
    }

    static bool IsInLevel => GamePlayManager.Instance is { inGame: true };
    static int Won => DataManager.Get().GetHotelLevel(GamePlayManager.currentHotel);

    /// <summary>Won levels since the one that the current chapter asks for; negative before it, and after the last chapter.</summary>
    static int ExtraLevels => !ChapterManager.IsChapterClaimed(Questing.Chapter.chapter_id)
        && Questing.Chapter.list_quest.Find(static q => q.config_count.count_type == CountType.gp_complete_level_in_hotel) is { } quest
        ? HotelDataManager.GetListMapData().SkipWhile(map => map.hotel_id != quest.config_count.hotel)
            .Sum(static map => DataManager.Get().GetHotelLevel(map.hotel_id)) - quest.config_count.goal
        : -1;

    /// <summary>True when that level was reached without paying, and no chapter was left behind.</summary>
    /// <param name="untilLevel">Null: the hotel's first level, or a later one if a chapter of the hotels before is still open.</param>
    public bool Play(int untilHotel, int? untilLevel)
    {
        string? failure;
        try
        {
            failure = PlayUntil(() => HasReached(untilHotel, untilLevel ?? 1) && (untilLevel != null || ExtraLevels < 0));
        }
        catch (CheckFailedException e)
        {
            failure = e.Message;
        }
        ledger.Print();
        arrivals.Print();
        encounters.Print();
        if (failure == null) diary.End();
        else Tell(failure);
        return failure == null;
    }

    static bool HasReached(int hotel, int level) =>
        (GamePlayManager.currentHotel, GamePlayManager.currentLevel).CompareTo((hotel, level)) >= 0;

    /// <summary>Null, or why the player did not get there.</summary>
    string? PlayUntil(Func<bool> isLastLevel)
    {
        object progress = "";
        for (float idle = 0; idle < Patience && diary.Tries < MostTries; idle += BotGame.Step)
        {
            game.Frame();
            if (hasErrands && newcomer.IsAboutToPlay)
            {
                RunErrands();
                if (DataManager.Get().currency.TotalBuyIAP > 0) return "The player has paid.";
                if (ExtraLevels > MostExtraLevels) return $"Chapter {Questing.Chapter.chapter_id} cannot be finished.";
                if (game.Time.LocalNow - morning > playedADay) Sleep();
                idle = 0;
            }
            newcomer.Think();
            hasErrands |= IsInLevel;
            if (IsInLevel && isLastLevel()) return null;
            var now = Progress();
            if (!now.Equals(progress)) idle = 0;
            progress = now;
        }
        return "Nothing gets on any more.";
    }

    void Look()
    {
        if (game.Stage.Find<LoadingController>() != null) return;
        diary.Look();
        ledger.Look();
        if (!isOnErrands) arrivals.Look();
        encounters.Look();
    }

    void RunErrands()
    {
        arrivals.End();
        isOnErrands = true;
        game.ClearMap();
        var freebies = new Freebies(game);
        if (isFirstVisitToday)
        {
            freebies.CollectEarnings();
            LookAtSale();
        }
        freebies.Collect();
        new Questing(game, reaction).Advance();
        new Wardrobe(game).SpendSpareGems();
        freebies.Collect();
        hasErrands = isOnErrands = false;
        isFirstVisitToday = false;
    }

    void LookAtSale()
    {
        if (!game.CanTap("btnSale")) return;
        game.Tap("btnSale");
        game.Tap("Sale/btnShop");
        game.Run(1);
        game.ClearMap();
    }

    void Sleep()
    {
        game.Restart(after: morning.AddDays(1) - game.Time.LocalNow);
        BeginDay();
        arrivals.Begin(fromLevel: false);
    }

    void BeginDay()
    {
        morning = game.Time.LocalNow;
        hasErrands = true;
        isFirstVisitToday = true;
        if (pictures != null) game.Stage.Pointers.AnyPress += _ => SavePicture(pictures);
    }

    void SavePicture(string folder)
    {
        if (newcomer.IsPlaying) return;
        string[] parts = [$"{picture++:00000}", $"{GamePlayManager.currentHotel}-{Won + 1}", game.Stage.Scenes.Name, .. Popups];
        game.Stage.SavePicture(Path.Combine(folder, string.Join('_', parts) + ".png"), 640, 360);
    }

    /// <summary>What changes when the player gets on; opening and closing windows does not count.</summary>
    object Progress() => (game.Stage.Scenes.Name, GamePlayManager.currentHotel, Won,
        CurrencyManager.GetCoin(GamePlayManager.currentHotel), CurrencyManager.GetGem(), HeartManager.GetHeart(),
        (TutorialController.Instance?.currentStep, UiTopbarGameplay.Instance?.GetTimeRemain(), GamePlayManager.dataCount.num_cus,
            TutorialMapManager.Instance.tutorialMapData));

    IEnumerable<string> Popups => game.Popups.Select(static p => p.Node.Name);

    void Tell(string failure)
    {
        string file = Path.GetFullPath("stuck.png");
        game.Picture(file);
        var tutorial = TutorialMapManager.Instance;
        var lesson = TutorialController.hasTut ? TutorialController.Instance : null;
        var quests = Questing.Open.Select(static q => $"{q.quest_id} ({ChapterManager.GetScore(q)} of {q.config_count.goal})");
        Console.WriteLine($"""

            {failure}
              scene     {game.Stage.Scenes.Name}
              popups    {string.Join(", ", Popups)}
              tutorial  {tutorial.tutorialMapData?.save_key} step {tutorial.currentStepIdx}
              lesson    {lesson?.currentModel?.name}
              quests    {string.Join(", ", quests)}
              picture   {file}
            """);
    }

    public void Dispose() => game.Dispose();
}
