/*
 * Takes the focus away from the game at awkward moments and checks when the pause comes, and when
 * it must not. A table of named moments brings a whole game to the point where it cannot pause at
 * once; one theory then runs the same absence for each. The other tests cover a player who
 * returned in time, the end of a level or mini game, and lights that must wait. Helpers tap within
 * a single frame, as a longer wait would let the moment pass.
 */
using GamePlay;
using Pexwick.MiniGame.BallSort.Data;

namespace Lobbyhop.Tests;

/// <summary>A player looks at another window while the game cannot pause.</summary>
public sealed class AbsenceTests
{
    /// <summary>Until then a level loads and shows its goal, or a video ends.</summary>
    const float LongestWait = 8;

    /// <summary>
    /// Each entry starts on the map of hotel 2 and returns while its moment still lasts. Don't add
    /// waiting time at the end of an entry, or the pause could come at once and the test would show
    /// nothing.
    /// </summary>
    static readonly Dictionary<string, Action<WholeGame>> moments = new()
    {
        ["a level loads"] = static game =>
        {
            game.Tap("btnPlay2");
            game.Tap("UILevelGoal/btnPlay");
        },
        ["the goal is shown"] = static game => game.EnterLevel(),
        ["new things introduce themselves"] = static game =>
        {
            game.EnterLevel();
            game.WaitUntil(() => GamePlayManager.isPreventTouch);
        },
        ["a second chance was just bought"] = static game =>
        {
            game.EnterLevel();
            // Nobody reacts to the guests, so the level fails and offers the second chance. The
            // 100 gems given at the start pay for it.
            game.PlayLevel(reaction: null);
            TapFast(game, "UISecondChance/btnBuy");
        },
        ["the level just goes on"] = static game =>
        {
            Play(game);
            game.Tap("btnPause");
            TapFast(game, "btnContinue");
        },
        ["the shop for a booster was just closed"] = static game =>
        {
            Play(game);
            // Without a genie in stock, the tap opens the shop instead of using one.
            CurrencyManager.SetBooster(BoostType.Genie, 0);
            game.Tap("genie");
            TapFast(game, "UIBuyBoost/btnClose");
        },
        ["a ball flies"] = static game =>
        {
            var row = SortBalls(game);
            game.Sort(row, until: () => row.IsMoving);
        },
        ["a video for more time runs"] = static game =>
        {
            SortBalls(game);
            TapFast(game, "uiNMT/btnAds");
            // Waits until the video really runs, so that the focus is lost during it and not
            // before.
            game.WaitUntil(() => game.Stage.Interlude != null);
        },
        ["a video for a second chance runs"] = static game =>
        {
            SortBalls(game);
            TapFast(game, "uiNMT/btnClose");
            TapFast(game, "uiSecondChance/btnAds");
            game.WaitUntil(() => game.Stage.Interlude != null);
        },
    };

    /// <summary>
    /// Hands out just the names, which the test looks up again, so each moment is a case with a
    /// readable name and a new entry is run without further work.
    /// </summary>
    public static TheoryData<string> Moments => [.. moments.Keys];

    [Theory]
    [MemberData(nameof(Moments))]
    public void The_game_pauses_as_soon_as_it_can_and_goes_on_with_a_click(string moment)
    {
        using var game = new WholeGame(new() { Hotel = 2, Won = 7, Gems = 100, Upgraded = true });
        game.ClearMap();
        moments[moment](game);
        game.Stage.SetFocus(false);
        // The button can be tapped only once the pause has come, and that must happen within
        // LongestWait although nobody returns.
        game.WaitUntil(() => game.CanTap("btnContinue"), LongestWait);
        game.Run(100);
        // The click comes while the focus is still reported as lost. It alone must end the pause,
        // and a second later the missing focus must not have started a new one.
        game.Tap("btnContinue");
        game.Run(1);
        Assert.False(game.CanTap("btnContinue"));
        // Some systems say late that the focus is back, or never.
        game.Stage.SetFocus(true);
        game.Run(1);
        Assert.False(game.CanTap("btnContinue"));
    }

    [Theory]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    [InlineData(false, false, true)]
    public void Only_who_is_still_away_finds_the_level_paused(bool isBack, bool pressesUnseen, bool pauses)
    {
        using var game = new HotelGame();
        game.Level.StartLevel();
        game.Run(1);
        // A press just before leaving is delivered afterwards.
        game.Stage.Pointers.Down(default);
        game.Stage.SetFocus(false);
        game.Run(1);
        // The focus coming back, or a press after leaving, shows that the player is there. The
        // press from before leaving does not count, so the third row is paused.
        if (isBack) game.Stage.SetFocus(true);
        if (pressesUnseen) game.Stage.Pointers.Down(default);
        game.Run(LongestWait);
        Assert.Equal(pauses, game.Level.isPaused);
    }

    [Theory]
    [InlineData(true, UIConstants.UIGameWin)]
    [InlineData(false, UIConstants.UIGameLose)]
    public void No_pause_lies_over_the_end_of_a_level(bool wins, string popup)
    {
        using var game = new HotelGame();
        game.Level.StartLevel();
        game.Run(LongestWait);
        if (wins) game.Level.HandleGameWin();
        else game.Lose();
        // The level is decided but its window is not up yet. In this gap a pause could still slip
        // in, and it would then lie over the result.
        game.Stage.SetFocus(false);
        game.Until(() => PopupManager.Instance.IsActivePopup(popup), popup);
        game.Run(1);
        Assert.False(PopupManager.Instance.IsActivePopup(UIConstants.UIGamePause));
    }

    [Fact]
    public void No_pause_lies_over_the_prize_of_a_mini_game()
    {
        using var game = new WholeGame(new() { Hotel = 2, Won = 7 });
        game.ClearMap();
        MiniGamePromote.SetPromoteMode();
        var promoted = TableManager.Instance.tableMiniGame.config.Find(static g => g.game_name == "memory_card")!;
        MiniGameController.Instance.InitGame(promoted, playPromote: true);
        var cards = game.WaitFor<CardGame.GamePlayController>();
        // Cards with the same cardId belong together. The groups are fixed in a list before the
        // first tap, and the second before each pair lets the one before it settle.
        foreach (var pair in cards.Cards.GroupBy(static card => card.cardId).ToList())
        {
            game.Run(1);
            game.TapFast(pair);
        }
        // No time passes after the last pair, so the focus is lost between the winning move and
        // the window with the prize.
        game.Stage.SetFocus(false);
        game.WaitUntil(() => cards.uiGameWin.IsShowing);
        game.Run(1);
        Assert.False(cards.uiPause.IsShowing);
    }

    [Fact]
    public void The_lights_of_the_memory_grid_wait_for_the_player()
    {
        using var game = new WholeGame(new() { Hotel = 2, Won = 7 });
        game.ClearMap();
        foreach (string button in new[] { "btnMiniGame", "memory_grid/btnPlay", "btnBgTut", "btnBgTut" }) game.Tap(button);
        float seen = 0;
        // Adds one step of time for each frame in which at least one square is lit, so seen is the
        // number of seconds a player could have watched.
        game.FramePassed += () => seen += game.Stage.FindAll<MemoryGrid.ItemSquare>().Any(static s => s.IsMarked) ? BotGame.Step : 0;
        game.Stage.SetFocus(false);
        game.Run(100);
        // During 100 seconds away the lights may show for .1 s at most. After the click they must
        // be seen for 1 to 2 s, so the player misses nothing and they do not run twice.
        Assert.InRange(seen, 0, .1f);
        game.Tap("btnContinue");
        game.Run(5);
        Assert.InRange(seen, 1, 2);
    }

    static void Play(WholeGame game)
    {
        game.EnterLevel();
        // After this time the level is able to pause, which the callers need for btnPause and the
        // shop.
        game.Run(LongestWait);
    }

    static void TapFast(WholeGame game, string button)
    {
        game.WaitUntil(() => game.CanTap(button), 200);
        // Taps the place directly and advances a single frame, so that the caller acts right after
        // the button did its work.
        game.Finger.Tap(game.PlaceToTap(button)!.Value);
        game.Frame();
    }

    static TubeLayout SortBalls(WholeGame game)
    {
        foreach (string button in new[] { "btnMiniGame", "ball_sort/btnPlay", "btnBgTut", "btnBgTut" }) game.Tap(button);
        return game.Stage.Find<TubeLayout>()!;
    }
}
