/*
 * Follows the daily quests through changes of date, scoring, claims and restarts. Each test opens
 * its own game through OnMap, with the levels won and the date it needs, and disposes it by using.
 * The quests and their list are static in DailyQuestManager, while scores are read from the save
 * through Saved.
 */
using static DailyQuestManager;

namespace Lobbyhop.Tests;

public sealed class DailyQuestTests
{
    static WholeGame OnMap(Start start)
    {
        var game = new WholeGame(start);
        game.ClearMap();
        return game;
    }

    static (int Score, int Tracked) Saved(int id) =>
        (DataManager.Get().dailyQuest.GetModel(id).score, DataManager.Get().dailyQuest.GetModel(id).scoreTracking);

    [Fact]
    public void A_new_day_is_another_date_in_either_direction()
    {
        using var game = OnMap(new() { Won = 12, Date = new(2026, 3, 5, 9, 0, 0) });
        (string LastReset, bool Resets)[] cases =
        [
            ("2026/03/05 00:00:00", false), ("2026/03/05 11:00:00", false), ("2026/03/04 23:59:00", true),
            ("2026/03/06 00:01:00", true), ("2026/02/05 09:00:00", true), ("no date", true),
        ];
        // Each round scores a win and marks the quests as shown, so that a reset is visible as a
        // score of 0 and a new notice. The clock stands at 9:00 on 5 March: 11:00 that day is the
        // same date, the next day resets although it lies ahead, and so does a text that is no
        // date.
        foreach (var (lastReset, resets) in cases)
        {
            AddScoreWinLevel();
            SetShown();
            DataManager.Get().common.SetString("dailyquest_time", lastReset);
            CheckResetNewDay();
            Assert.Equal((lastReset, resets, resets), (lastReset, Saved(IdQuestWin).Score == 0, CheckHasNoti()));
        }
    }

    [Fact]
    public void The_first_level_after_a_night_with_the_game_open_counts_for_the_new_day()
    {
        using var game = OnMap(new() { Won = 12 });
        AddScoreWinLevel();
        // The game is left open, not restarted. Without a reset before the win is counted, the
        // score would be 2.
        game.Leave(TimeSpan.FromDays(1));
        game.ClearMap();
        game.WinLevel();
        game.ClearMap();
        Assert.Equal((1, 1), Saved(IdQuestWin));
    }

    [Fact]
    public void A_score_stops_once_it_has_passed_its_goal_and_nothing_counts_while_locked()
    {
        using var game = OnMap(new() { Won = 8 });
        AddScoreCoin(100);
        Assert.Equal((0, 0), Saved(IdQuestCoin));
        Assert.False(NeedShowMissingIcon());

        DataManager.Get().GetDataHotel(1).Level = 9;
        int goal = GetQuestModelById(IdQuestCoin)!.goal;
        // The 50 still counts in full and carries the score to goal - 1 + 50 = goal + 49. The 7
        // after it reaches the tracked sum alone, which makes goal + 56.
        foreach (int coins in new[] { goal - 1, 0, 50, 7 }) AddScoreCoin(coins);
        Assert.Equal((goal + 49, goal + 56), Saved(IdQuestCoin));
        Assert.True(NeedShowMissingIcon());

        int before = CurrencyManager.GetCoin(1);
        var quest = GetQuestModelById(IdQuestCoin)!;
        Claim(quest);
        // The second claim must pay nothing: the coins rise by one reward, the final quest counts
        // one claim, and the claimed quest sorts last.
        Claim(quest);
        SortListQuest();
        Assert.Equal((before + quest.rewards[0].number, 1, quest), (CurrencyManager.GetCoin(1), GetScore(questFinal), listQuest[^1]));
    }

    [Fact]
    public void Guests_to_check_out_replace_upgrades_when_none_is_left_but_never_a_begun_quest()
    {
        using var game = OnMap(new() { Won = -1, Upgraded = true });
        static int Turn() => Assert.Single(listQuest, quest => quest.id is IdQuestUpgrade or IdQuestCheckOut).id;
        Assert.Equal(IdQuestCheckOut, Turn());
        AddScoreUpgrade();
        Assert.Equal((0, 0), Saved(IdQuestUpgrade));

        // The check-out quest is now begun. An upgrade that becomes available again may not
        // replace it on the same day, even after a restart, but does on the next.
        AddScoreCheckOut(3);
        DataManager.Get().GetDataUpgrade(1).SaveModel(new() { id = 1, level = 1 });
        game.Restart();
        game.WaitForMap();
        Assert.Equal(IdQuestCheckOut, Turn());

        game.Restart(after: TimeSpan.FromDays(1));
        game.WaitForMap();
        Assert.Equal(IdQuestUpgrade, Turn());
    }
}
