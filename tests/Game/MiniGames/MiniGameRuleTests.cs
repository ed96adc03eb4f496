/*
 * Checks rules around the mini games, from the reward bar and the draw of a difficulty to the
 * promotion and the spending of stones. The first three tests work on plain objects built in
 * place. The others open an EconomyGame before they touch the static managers, and dispose it at
 * the end.
 */
using Lobbyhop.Pack.Boards;
using Pexwick.MiniGame.BallSort.Data;

namespace Lobbyhop.Tests;

public sealed class MiniGameRuleTests
{
    /// <summary>
    /// A goal is reached at its exact score: 10 reaches the stage of 10 and aims at 30. Past the
    /// last goal, at 99, the target stays 60 and the small gift 30, with the bar full at 1.
    /// </summary>
    [Theory]
    [InlineData(5, null, null, 10, .5f)]
    [InlineData(10, 10, 10, 30, .6f)]
    [InlineData(45, 30, 30, 60, .85f)]
    [InlineData(99, 60, 30, 60, 1)]
    public void The_reward_bar_shows_the_way_to_the_next_stage(int score, int? paid, int? smallGift, int bigGift, float fill)
    {
        var ladder = new RewardLadder([new() { goal_score = 10 }, new() { goal_score = 30 }, new() { goal_score = 60 }], score);
        Assert.Equal((paid, smallGift, bigGift), (ladder.Reached?.goal_score, ladder.Passed?.goal_score, ladder.Target.goal_score));
        Assert.Equal(fill, ladder.Fill, precision: 3);
    }

    /// <summary>
    /// A band includes its level_to: board 3 draws from the first, board 4 from the second. Board
    /// 99 lies beyond both and falls to the last.
    /// </summary>
    [Theory]
    [InlineData(3, "A")]
    [InlineData(4, "AB")]
    [InlineData(99, "AB")]
    public void A_board_gets_a_difficulty_of_its_first_band(int board, string names)
    {
        var config = new LevelConfig
        {
            user_level = [new() { level_to = 3, level_difficulty = ["A"] }, new() { level_to = 9, level_difficulty = ["A", "B"] }],
            level_dificulty = [new() { level_difficulty = "B" }, new() { level_difficulty = "A" }],
        };
        var random = new Random(1);
        // Thirty draws from a fixed seed, made distinct and sorted, give the set of names that
        // come up, whatever their order.
        var drawn = Enumerable.Range(0, 30).Select(_ => config.DrawDifficulty(board, random).level_difficulty);
        Assert.Equal(names, string.Concat(drawn.Distinct().Order()));
    }

    [Fact]
    public void The_solver_gives_up_on_a_board_without_a_solution() =>
        Assert.Null(BallSortSolver.Solve([[0, 1, 2, 0], [1, 2, 0, 1], [2, 0, 1], [2, 0, 1, 2]]));

    /// <summary>
    /// Four wins are too few, five suffice, and so does one loss. Nine of each still bring no offer
    /// with 5 levels won in hotel 1, with 6 in hotel 2, or when version 2 is needed while the
    /// download saved below is 1.
    /// </summary>
    [Theory]
    [InlineData(1, 20, 4, 0, false)]
    [InlineData(1, 20, 5, 0, true)]
    [InlineData(1, 20, 0, 1, true)]
    [InlineData(1, 5, 9, 9, false)]
    [InlineData(2, 6, 9, 9, false)]
    [InlineData(1, 20, 9, 9, false, 2)]
    public void A_promotion_is_due_after_wins_or_a_loss_until_the_hub_opens_if_the_game_is_new_enough(
        int hotel, int won, int wins, int losses, bool due, int neededVersion = 1)
    {
        using var game = new EconomyGame();
        game.Unlock(hotel, won);
        TableManager.Instance.tableMiniGame.config =
            [new() { bundle_download = new() { file_key = "game" }, promote_require_version = neededVersion }];
        DataManager.Get().download.SetInt("game", 1);
        DataManager.Get().minigame.SetInt(MiniGamePromote.WasOffered, 1);
        for (int i = 0; i < wins; i++) MiniGamePromote.CountWinLevel();
        for (int i = 0; i < losses; i++) MiniGamePromote.CountLoseLevel();

        MiniGamePromote.CanAutoPopup(null)();
        Assert.Equal(due, MiniGamePromote.gameReadyToPlayModel != null);
        // This game has no layouts, so an offer cannot open its popup.
        Assert.Equal(due, LoggedErrors.Take() is [_]);
    }

    /// <summary>
    /// A negative cost adds stones: -5 turns 20 into 25 and goes out under the cheat's event name,
    /// with -5 in cheat_value and 20 in value_change.
    /// </summary>
    [Theory]
    [InlineData(15, "StoneChange", 15, 5, "0")]
    [InlineData(-5, "StoneChange_Cheat", 20, 25, "-5")]
    public void Spending_reports_the_balance_before_and_after(int spent, string eventName, int change, int after, string cheat)
    {
        using var game = new EconomyGame();
        DataMiniGame.AddStone(20);
        DataMiniGame.CostStone(spent);
        var (name, values) = game.Reports[^1];
        Assert.Equal((eventName, after), (name, DataMiniGame.GetNumStone()));
        Assert.Equal($"20 {change} {after} {cheat}",
            $"{values["value_before"]} {values["value_change"]} {values["value_after"]} {values["cheat_value"]}");
    }

    [Fact]
    public void The_map_button_calls_again_a_day_after_a_visit()
    {
        using var game = new EconomyGame();
        MiniGameController.SaveDayClickNoti();
        game.Wait(23 * 3600);
        Assert.False(MiniGameController.CheckHasNoti());
        game.Wait(3600);
        Assert.True(MiniGameController.CheckHasNoti());
    }
}
