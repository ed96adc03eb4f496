using Lobbyhop.LocalServices;

namespace Lobbyhop.Tests;

public class LocalNotificationsTests
{
    [Fact]
    public void Due_reminders_are_taken_once_in_order_and_an_id_replaces_its_earlier_reminder()
    {
        var noon = new DateTime(2026, 3, 7, 12, 0, 0);
        var reminders = new LocalNotifications();
        reminders.Schedule(new(1, noon.AddMinutes(1), "Replaced", "", ""));
        reminders.Schedule(new(1, noon.AddMinutes(3), "Hearts", "Full again", ""));
        reminders.Schedule(new(2, noon.AddMinutes(2), "Welcome", "", ""));
        reminders.Schedule(new(3, noon.AddMinutes(9), "Later", "", ""));
        Assert.Equal(["Welcome", "Hearts – Full again", null], Enumerable.Range(0, 3).Select(_ => reminders.TakeDue(noon.AddMinutes(5))));
    }
}
