namespace Lobbyhop.Bot;

/// <summary>
/// Random taps on the whole game, with mishaps between them. It fails on a logged error, a missing text, a balance below zero, and
/// a screen from which no taps lead back to the map. The seed decides everything but the timing of the chat's socket.
/// </summary>
public sealed class Storm
{
    /// <summary>One step in so many.</summary>
    const int MishapOdds = 70, WayOutOdds = 150, SkillOdds = 12;

    /// <summary>Taps that the way back to the map may take.</summary>
    const int LongestWayOut = 600;

    const float AdSeconds = 7;

    static readonly string[] waysOutOfLevel = ["UILoseHeart/btnYes", "btnQuit"];

    readonly WholeGame game;
    readonly Random random;
    readonly RandomHands hands;
    readonly Mishaps mishaps;
    readonly Action<string> note;

    Storm(WholeGame game, Random random, Action<string> note)
    {
        this.game = game;
        this.random = random;
        this.note = note;
        hands = new(game, random, note);
        mishaps = new(game, random, note);
    }

    /// <summary>Throws on a failure, and names the last steps before it.</summary>
    /// <param name="pictures">A folder for a picture of the failure.</param>
    /// <returns>The names of the popups, scenes and mini-games that it has reached.</returns>
    public static IReadOnlySet<string> Run(int seed, int steps, string? pictures = null)
    {
        var random = new Random(seed);
        var start = StormStart.Draw(seed, random);
        var watch = new ScreenWatch();
        var log = new List<string> { $"starts in hotel {start.Hotel} with {start.Won} levels won on {start.Date:d}" };
        using var game = new WholeGame(start);
        watch.Watch(game);
        try
        {
            new Storm(game, random, log.Add).Play(start, steps, watch.Opened);
            return watch.Opened;
        }
        catch (CheckFailedException e)
        {
            if (pictures != null) game.Picture(Path.Combine(pictures, $"storm_{seed}.png"));
            throw new CheckFailedException(string.Join("\n    ", [e.Message, log[0], .. log.Skip(1).TakeLast(15)]));
        }
    }

    void Play(Start start, int steps, HashSet<string> reached)
    {
        if (random.Next(6) == 0 && start.HasProgress) mishaps.JoinSecondDevice();
        for (int step = 0; step < steps; step++)
        {
            mishaps.StockAds();
            if (random.Next(MishapOdds) == 0) mishaps.Strike();
            else if (random.Next(WayOutOdds) == 0) FindWayOut();
            else if (random.Next(SkillOdds) == 0) PlaySensibly();
            else hands.Act();
            // Mostly too soon for an animation to end, sometimes long enough for a reward box to open.
            game.Run(random.Next(3) == 0 ? random.NextSingle() * 2.5f : random.NextSingle() * .6f);
            reached.Add(game.Stage.Scenes.Name);
            if (game.Stage.Find<MiniGameScreen>() is { } miniGame) reached.Add(miniGame.Node.Name);
            Check();
        }
        FindWayOut();
    }

    /// <summary>Random taps never win, and the screens after a win would stay out of reach.</summary>
    void PlaySensibly()
    {
        if (game.Stage.Interlude != null) game.Run(AdSeconds);
        else if (game.Stage.Find<CardGame.GamePlayController>() is { } cards) FindPairs(cards);
        else if (WholeGame.IsLevelRunning) PlayLevel();
    }

    void FindPairs(CardGame.GamePlayController cards)
    {
        note("finds the pairs");
        foreach (var card in cards.Cards.Where(static card => !card.isShow).OrderBy(static card => card.cardId).ToList())
        {
            game.Finger.Tap(card);
            game.Run(.4f);
        }
    }

    void PlayLevel()
    {
        bool wins = random.Next(3) > 0 && GamePlayManager.currentMode != LevelModeType.Endless;
        note(wins ? "plays to win" : "lets the level run out");
        if (wins) game.PlayEasyLevel(until: IsInterrupted);
        else game.PlayLevel(reaction: null, until: () => IsInterrupted() || TutorialController.hasTut);
    }

    bool IsInterrupted() => game.Stage.Clock.FrameCount % 30 == 0 && (game.Popups.Any() || game.Stage.Find<UIGameReward>() != null);

    /// <summary>Takes the usual ways out, and taps at random where they do not help.</summary>
    void FindWayOut()
    {
        note("wants the map");
        for (int taps = 0; !game.IsMapFree; taps++)
        {
            if (taps == LongestWayOut) throw game.Failure("No way leads back to the map");
            if (taps % 10 == 9) PlaySensibly();
            else if (Array.Find(waysOutOfLevel, game.CanTap) is { } quit) game.Tap(quit);
            else if (taps % 40 >= 25) hands.TapSomething(times: 1);
            else if (!game.FollowSpotlight()) game.Dismiss();
            game.Run(.7f);
            Check();
        }
    }

    void Check()
    {
        LoggedErrors.ThrowIfAny();
        if (game.Stage.Scenes.Name != SCENE_NAME.MAP && !WholeGame.IsLevelRunning) return;
        foreach (var (name, amount) in Balances.Read())
            if (amount < 0) throw game.Failure($"The player has {amount} {name}");
    }
}
