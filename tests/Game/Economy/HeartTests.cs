/*
 * Covers hearts: five at most, one back every 1800 seconds, and none lost while time without limit
 * runs. HeartManager works out what is due from a saved start time and the clock, so the tests
 * move the clock and then call Update. The two events and the mini game have pools of their own,
 * and the last test checks that a loss reaches the right one.
 */
namespace Lobbyhop.Tests;

public sealed class HeartTests : IDisposable
{
    readonly EconomyGame game = new();

    public HeartTests() => HeartManager.Init();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Wait moves the clock, and Update then gives back what has come due, as a frame of the game
    /// would.
    /// </summary>
    void Pass(double seconds)
    {
        game.Wait(seconds);
        HeartManager.Update();
    }

    void Lose(int hearts)
    {
        for (int i = 0; i < hearts; i++) HeartManager.Minus();
    }

    [Fact]
    public void A_lost_heart_is_back_after_its_time()
    {
        Lose(1);
        Assert.True(HeartManager.isLoseHeart);
        Pass(1799);
        Assert.Equal((4, 1), (HeartManager.GetHeart(), HeartManager.GetTimeRecoverTimeLeft()));
        Pass(1);
        Assert.Equal(5, HeartManager.GetHeart());
        Pass(10000);
        // A full pool has no time running. The 10000 seconds before this loss do not count, and
        // the new heart takes the full 1800.
        Lose(1);
        Assert.Equal(1800, HeartManager.GetTimeRecoverTimeLeft());
    }

    [Fact]
    public void After_a_long_time_all_that_is_due_is_back_and_the_rest_of_the_time_counts()
    {
        Lose(3);
        Pass(4000);
        // Two hearts are left, and 4000 seconds are 2 × 1800 + 400. So two come back, and the next
        // has 1800 - 400 = 1400 to go.
        Assert.Equal((4, 1400), (HeartManager.GetHeart(), HeartManager.GetTimeRecoverTimeLeft()));
        Pass(1e6);
        Assert.Equal(5, HeartManager.GetHeart());
    }

    [Theory]
    [InlineData("")]
    [InlineData("yesterday")]
    public void Where_the_start_is_not_known_all_hearts_come_back(string start)
    {
        Lose(4);
        // Written after the losses, which set a start of their own. Without a readable start no
        // time can be worked out, so the player gets the benefit.
        DataManager.Get().currency.SetString("time_recovery", start);
        Pass(.5);
        Assert.Equal(5, HeartManager.GetHeart());
    }

    [Fact]
    public void Turning_the_clock_back_brings_nothing()
    {
        Lose(2);
        // The start now lies a day in the future. The half hour that follows must neither bring a
        // heart nor take one.
        game.Now = game.Now.AddDays(-1);
        Pass(1800);
        Assert.Equal(3, HeartManager.GetHeart());
    }

    [Fact]
    public void No_heart_is_lost_while_there_is_no_limit()
    {
        Lose(5);
        Assert.False(HeartManager.CanPlay());
        HeartManager.AddUnlimit(60);
        Assert.True(HeartManager.CanPlay());
        HeartManager.AddHeart(TableManager.Instance.tableGlobal.heartMax);
        // The pool is full and time without limit is running, so this loss costs nothing.
        Lose(1);
        Assert.Equal(5, HeartManager.GetHeart());
    }

    /// <summary>
    /// The sum stops at 86400: 3600 + 86400 gives 86400. A single grant of 100000 is still kept
    /// whole, and adding to 100000 does not cut it down to the maximum.
    /// </summary>
    [Theory]
    [InlineData(0, 100000, 100000)]
    [InlineData(1800, 3600, 5400)]
    [InlineData(3600, 86400, 86400)]
    [InlineData(100000, 3600, 100000)]
    public void Time_without_limit_adds_up_to_a_maximum_and_never_gets_shorter(int left, int more, int together)
    {
        if (left > 0) HeartManager.SetUnlimit(left);
        HeartManager.AddUnlimit(more);
        Assert.Equal(together, HeartManager.GetUnlimitTime());
    }

    [Fact]
    public void Each_pool_can_be_filled_at_once()
    {
        Lose(2);
        DataManager.Get().tulip.Hearts = 0;
        DataManager.Get().worldTour.Hearts = 1;
        DataManager.Get().minigame.Ticket = 0;
        HeartManager.SetFullHeart();
        EventTulip.HeartEventManager.SetFullHeart();
        EventWT.HeartEventManager.SetFullHeart();
        TicketMiniGameManager.SetFullTicket();
        // The last pool holds tickets and is full at 3, not 5.
        Assert.Equal((5, 5, 5, 3), (HeartManager.GetHeart(), EventTulip.HeartEventManager.GetHeart(),
            EventWT.HeartEventManager.GetHeart(), TicketMiniGameManager.GetHeart()));
    }

    [Fact]
    public void Hearts_beyond_the_maximum_are_lost()
    {
        Lose(1);
        GameUtils.SaveGameRewardItem(new(RewardType.HEART, 3), raiseEvent: true);
        // Four hearts and three more make five. The other two are not kept for later.
        Assert.Equal(5, HeartManager.GetHeart());
    }

    [Theory]
    [InlineData(12, 0, 600, "12:20")]
    [InlineData(21, 50, 600, "08:00")]
    [InlineData(5, 0, 600, "08:00")]
    [InlineData(23, 45, 300, "00:10")]
    public void The_next_heart_is_announced_but_not_at_night(int hour, int minute, int waited, string at)
    {
        // The clock goes back first, so that the hearts are lost the given time before the check.
        // In the first row that is 11:50, so the next heart is due at 12:20. In the second it
        // would be 22:10, which is moved to eight in the morning.
        game.Now = game.Now.Date.AddHours(hour).AddMinutes(minute).AddSeconds(-waited);
        Lose(5);
        game.Now = game.Now.AddSeconds(waited);
        HeartManager.CheckPushNotification2();
        Assert.Equal(at, game.Notifications.Waiting[1000].At.ToString("HH:mm"));
        // With a full pool nothing is left to announce, and the next check withdraws the waiting
        // message.
        HeartManager.AddHeart(TableManager.Instance.tableGlobal.heartMax);
        HeartManager.CheckPushNotification2();
        Assert.Empty(game.Notifications.Waiting);
    }

    [Fact]
    public void The_events_have_lives_of_their_own()
    {
        GamePlay.GamePlayManager.currentMode = GamePlay.LevelModeType.Tulip;
        // Before a round is known, and after its end, a loss is free.
        EventTulip.HeartEventManager.Minus();
        EventTulip.APIManager.eventData = new() { time_to = "2099/01/01 00:00:00" };
        EventWT.EventManagers.eventData = new() { time_to = "2099/01/01 00:00:00" };
        EventTulip.HeartEventManager.Minus();
        EventWT.HeartEventManager.Minus();
        // Of three losses one counts. The first came before its event had data, and the last
        // belongs to an event that is not the current mode. Ordinary hearts are untouched.
        Assert.Equal((4, 5, 5), (EventTulip.HeartEventManager.GetHeart(), EventWT.HeartEventManager.GetHeart(), HeartManager.GetHeart()));
    }
}
