/*
 * Each test puts a whole game on the map at five to midnight, uses up something daily and leaves
 * its screen open. PassMidnight then carries the clock into the next day, by one long jump or
 * frame by frame. The open screen must follow without being opened again, and what is done on it
 * must count for the new day.
 */
namespace Lobbyhop.Tests;

/// <summary>Screens that were opened yesterday. The machine sleeps over midnight, or the game runs on.</summary>
public sealed class MidnightTests
{
    static readonly DateTime beforeMidnight = Clock.FirstDay.Date.AddHours(24).AddMinutes(-5);

    static WholeGame OnMap()
    {
        // Without coins, a second spin is possible only if it is free.
        var game = new WholeGame(new() { Won = 12, Coins = 0, Date = beforeMidnight });
        game.ClearMap();
        return game;
    }

    /// <summary>
    /// Asleep, the game sees a single jump of eight hours. Otherwise it stops three seconds short
    /// and lets frames cross midnight. The last frame gives the open screens one update after the
    /// change of date.
    /// </summary>
    static void PassMidnight(WholeGame game, bool asleep)
    {
        var midnight = beforeMidnight.Date.AddDays(1);
        if (asleep) game.Time.Advance(TimeSpan.FromHours(8));
        else game.Time.Advance(midnight.AddSeconds(-3) - game.Time.LocalNow);
        game.WaitUntil(() => game.Time.LocalNow > midnight);
        game.Frame();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_wheel_turns_for_free_again(bool asleep)
    {
        using var game = OnMap();
        // Every slice pays one gem, so the result does not depend on the draw.
        TableManager.Instance.tableSpin.spinData.ForEach(static slice => slice.rewards = [new(RewardType.Gem, 1)]);
        game.Tap("UIMap/btnSpin");
        game.Tap("UISpinWheel/btnSpin");
        game.Tap("btnCollect");
        var popup = game.WaitFor<SpinController>();
        Assert.False(popup.groupFreePrice.Active);

        PassMidnight(game, asleep);
        Assert.True(popup.groupFreePrice.Active);
        int gems = CurrencyManager.GetGem();
        game.Tap("UISpinWheel/btnSpin");
        Assert.Equal(gems + 1, CurrencyManager.GetGem());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_video_after_midnight_is_the_new_days_first_step_and_stays(bool asleep)
    {
        using var game = OnMap();
        // Three steps from yesterday: if they still counted, the video would make it 4 and not 1.
        for (int i = 0; i < 3; i++) WatchAdsManager.EarnStep();
        game.Tap("btnWatchAds");
        PassMidnight(game, asleep);
        game.WatchVideo("UIWatchAds/btnWatchAds");
        Assert.Equal(1, WatchAdsManager.GetWatchAdsProgress());
        // Progress that was saved under the old date would be dropped on loading, so the single
        // step has to survive a restart.
        game.Restart();
        game.WaitForMap();
        Assert.Equal(1, WatchAdsManager.GetWatchAdsProgress());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_daily_quests_start_anew_before_the_players_eyes(bool asleep)
    {
        using var game = OnMap();
        var quest = DailyQuestManager.GetQuestModelById(DailyQuestManager.IdQuestWin)!;
        for (int i = 0; i < quest.goal; i++) DailyQuestManager.AddScoreWinLevel();
        DailyQuestManager.SortListQuest();
        game.Tap("btnDailyQuest");
        Assert.Single(Claimable());

        PassMidnight(game, asleep);
        game.Run(1);
        Assert.Empty(Claimable());
        // Eight hours after 23:55 it is 07:55, and the seconds that have passed since make it 16h
        // 04m to the next midnight. Awake, the new day has just begun.
        Assert.Equal($"New quests in {(asleep ? "16h 04m" : "23h 59m")}", game.WaitFor<DailyQuestController>().timer.txtTime!.Text);

        IEnumerable<DailyQuestItem> Claimable() => game.Stage.FindAll<DailyQuestItem>().Where(static row => row.btnClaim.Node.Active);
    }
}
