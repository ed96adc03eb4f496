/*
 * Checks which reminders are planned when the game is paused or quit, and that they are withdrawn
 * when the player returns. The stage gets a notification service that keeps what is waiting, and a
 * clock that the tests set.
 */
using Lobbyhop.Host.Device;

namespace Lobbyhop.Tests;

/// <summary>What reminds the player while the game is away.</summary>
public sealed class ComeBackTests : IDisposable
{
    readonly HeadlessNotifications reminders = new();
    readonly Stage stage;
    /// <summary>
    /// The stage reads this through a lambda, so a test can change the time after the stage is
    /// built.
    /// </summary>
    DateTime now = new(2026, 3, 2, 12, 0, 0);

    public ComeBackTests()
    {
        stage = new Stage(new StageOptions { Notifications = reminders, DeviceTime = () => now });
        TableManager.Instance.Init();
        GameManager.Instance.Init();
    }

    public void Dispose() => stage.Dispose();

    // At noon and at night: when the first ones come, as day and hour.
    [Theory]
    [InlineData(12, "2 18", "3 09", "3 15", "4 09", "5 09")]
    [InlineData(17, "3 09", "3 15", "3 21", "4 09", "5 09")]
    [InlineData(1, "2 09", "2 15", "2 21", "3 09", "4 09")]
    public void They_come_by_day(int hour, params string[] expected)
    {
        now = now.Date.AddHours(hour);
        stage.SetPaused(true);
        // Looks up twenty ids from 4000 on, of which the first five are compared as day and hour.
        var series = Enumerable.Range(4000, 20).Select(id => reminders.Waiting[id].At).ToArray();
        Assert.Equal(expected, series.Take(5).Select(t => $"{t.Day} {t:HH}"));
        Assert.All(reminders.Waiting.Values, r => Assert.DoesNotContain("Notification/", r.Title + r.Text));
    }

    [Fact]
    public void Nothing_waits_while_the_player_is_here_and_the_welcome_comes_once()
    {
        stage.SetPaused(true);
        Assert.Equal(now.AddSeconds(10), reminders.Waiting[9001].At);
        stage.SetPaused(false);
        Assert.Empty(reminders.Waiting);
        stage.SetPaused(true);
        Assert.DoesNotContain(9001, reminders.Waiting.Keys);
        stage.SetPaused(false);
        // Quitting without a pause before it must plan reminders too.
        stage.Quit();
        Assert.NotEmpty(reminders.Waiting);
    }
}
