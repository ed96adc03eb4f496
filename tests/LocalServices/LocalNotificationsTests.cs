using Lobbyhop.LocalServices;

namespace Lobbyhop.Tests;

public class LocalNotificationsTests
{
    [Fact]
    public void Due_reminders_are_taken_once_in_order_and_an_id_replaces_its_earlier_reminder()
    {
        using var stage = new Stage();
        var now = stage.Clock.DeviceNow;
        var reminders = new LocalNotifications();
        reminders.Schedule(new(1, now.AddMinutes(1), "Replaced", "", ""));
        reminders.Schedule(new(1, now.AddMinutes(3), "Hearts!", "Full again", ""));
        reminders.Schedule(new(2, now.AddMinutes(2), "Welcome", "", ""));
        reminders.Schedule(new(3, now.AddMinutes(9), "Later", "", ""));
        reminders.Schedule(new(4, now.AddMinutes(-1), "Past", "", ""));
        stage.Frame(5 * 60);
        Assert.Equal(["Welcome", "Hearts! Full again", null], Enumerable.Range(0, 3).Select(_ => reminders.TakeDue()));
    }
}
