using GamePlay;
using Pexwick.MiniGame.BallSort.Data;

namespace Lobbyhop.Tests;

/// <summary>A player looks at another window while the game cannot pause.</summary>
public sealed class AbsenceTests
{
    /// <summary>Until then a level loads and shows its goal, or a video ends.</summary>
    const float LongestWait = 8;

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

    public static TheoryData<string> Moments => [.. moments.Keys];

    [Theory]
    [MemberData(nameof(Moments))]
    public void The_game_pauses_as_soon_as_it_can_and_goes_on_with_a_click(string moment)
    {
        using var game = new WholeGame(new() { Hotel = 2, Won = 7, Gems = 100, Upgraded = true });
        game.ClearMap();
        moments[moment](game);
        game.Stage.SetFocus(false);
        game.WaitUntil(() => game.CanTap("btnContinue"), LongestWait);
        game.Run(100);
        // Some systems don't say that the focus is back.
        game.Tap("btnContinue");
        game.Run(1);
        Assert.False(game.CanTap("btnContinue"));
    }

    static void Play(WholeGame game)
    {
        game.EnterLevel();
        game.Run(LongestWait);
    }

    static void TapFast(WholeGame game, string button)
    {
        game.WaitUntil(() => game.CanTap(button), 200);
        game.Finger.Tap(game.PlaceToTap(button)!.Value);
        game.Frame();
    }

    static TubeLayout SortBalls(WholeGame game)
    {
        foreach (string button in new[] { "btnMiniGame", "ball_sort/btnPlay", "btnBgTut", "btnBgTut" }) game.Tap(button);
        return game.Stage.Find<TubeLayout>()!;
    }
}
