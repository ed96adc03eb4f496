/// <summary>A series of reminders for somebody who stays away.</summary>
static class ComeBackNotifications
{
    const int Looks = 5, Morning = 9, Night = 22;

    public static void Schedule()
    {
        var rules = TableManager.Instance.tableGlobal;
        var (messages, gaps) = (rules.comeBackPushMsg, rules.comeBackPushInteval);
        // Without this, gaps[0] or the choice of a message would have nothing to take from.
        if (messages.Count == 0 || gaps.Count == 0) return;

        var now = Stage.Current.Clock.DeviceNow;
        var due = now.AddSeconds(gaps[0]);
        for (int i = 0; i < rules.comeBackNotifyCount; i++)
        {
            // The moved time is also what the next gap is added to.
            due = OutOfTheNight(due, now);
            Send((int)(due - now).TotalSeconds, Stage.Current.Random.Next(messages.Count), LocalNotificationManager.COMEBACK_ID + i);
            // The last gap repeats when there are more reminders than gaps.
            due = due.AddSeconds(gaps[Math.Min(i, gaps.Count - 1)]);
        }
    }

    /// <summary>Only today's late evening moves to tomorrow.</summary>
    static DateTime OutOfTheNight(DateTime due, DateTime now)
    {
        // If it is Monday, 23:00 today becomes Tuesday 9:00 and Tuesday 3:00 becomes Tuesday 9:00.
        // Tuesday 23:00 stays, because the morning worked out for it is already past by then.
        var morning = due.Hour >= Night ? now.Date.AddDays(1).AddHours(Morning) : due.Date.AddHours(Morning);
        return due.Hour is < Morning or >= Night && morning > due ? morning : due;
    }

    /// <summary>
    /// The layouts are numbered from 1 and repeat: message 7 gets layout 3.
    /// </summary>
    static void Send(int seconds, int message, int id) => LocalNotificationManager.SendReminder(
        seconds, id, TableManager.Instance.tableGlobal.comeBackPushMsg[message], $"layout_noti_comback{message % Looks + 1}");
}
