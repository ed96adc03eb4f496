/*
 * Schedules a handful of reminders, lets five minutes pass and checks which ones come out, where
 * and in what order. The constructor does the scheduling, so every test starts with two reminders
 * due. ShowDue is then called by hand: it passes a reminder to the desktop or, where that cannot
 * notify, returns it as text.
 */
using Lobbyhop.Host.Device;
using Lobbyhop.LocalServices;

namespace Lobbyhop.Tests;

public sealed class LocalNotificationsTests : IDisposable
{
    readonly LocalNotifications reminders = new();
    readonly HeadlessDevice desktop = new();
    readonly Stage stage;

    public LocalNotificationsTests()
    {
        stage = new Stage(new StageOptions { Notifications = reminders, Device = desktop });
        Send(1, minutes: 1, "Replaced");
        // Takes the place of the reminder above, since both have id 1. After five minutes this one
        // and "Welcome" are due, while "Later" needs nine.
        Send(1, minutes: 3, "Hearts!", "Full again");
        Send(2, minutes: 2, "Welcome");
        Send(3, minutes: 9, "Later");
        Send(4, minutes: -1, "Past");
        reminders.Schedule(new(5, stage.Clock.DeviceNow.AddMinutes(1), "On an unknown channel", "", "", "unknown"));
        stage.Frame(5 * 60);
    }

    public void Dispose() => stage.Dispose();

    static void Send(int id, int minutes, string title, string text = "") =>
        LocalNotificationManager.SendNotification(minutes * 60, text, id, title, "layout");

    /// <summary>
    /// One call more than there are due reminders, so the last null shows that nothing else was
    /// waiting.
    /// </summary>
    string?[] ShowAll() => [.. Enumerable.Range(0, 3).Select(_ => reminders.ShowDue())];

    [Fact]
    public void Due_reminders_reach_the_desktop_once_in_order_and_leave_it_when_all_are_cancelled()
    {
        using var log = new LogWatch();
        Assert.All(ShowAll(), Assert.Null);
        // Sorted by due time, two minutes before three, and not by id or order of scheduling.
        Assert.Equal([("Welcome", ""), ("Hearts!", "Full again")], desktop.Notifications.Values);
        Assert.Contains("Notification 1 received on example.lobbyhop: Hearts! | Full again", log.Lines);

        LocalNotificationManager.CancelAll();
        // Fifteen minutes have now passed in all, so "Later" would be due had it not been
        // cancelled.
        stage.Frame(10 * 60);
        ShowAll();
        Assert.Empty(desktop.Notifications);
    }

    [Fact]
    public void Without_desktop_notifications_the_window_gets_each_reminder_as_a_line()
    {
        desktop.CanNotify = false;
        // Title and text are joined by a space; without a text the title stands alone.
        Assert.Equal(new[] { "Welcome", "Hearts! Full again", null }, ShowAll());
    }

    [Fact]
    public void The_channel_is_set_up_only_once() =>
        Assert.Throws<InvalidOperationException>(() => LocalPushInit.Instance.Initialize([new("other", "", "")]));

    /// <summary>Calls the native functions, which the compiler cannot check. No system shows a notification without a title.</summary>
    [Fact]
    public void The_real_desktop_reports_a_refused_notification()
    {
        var real = new DesktopDevice("test");
        Assert.Null(real.ShowNotification(null!, ""));
        real.RemoveNotification(0);
    }
}
