using Lobbyhop.Host.Device;

/// <summary>Reminders to come back. Each kind has its id: hearts 1000, daily bonus 3000 and on, come back 4000 and on, piggy bank 100000.</summary>
public static class LocalNotificationManager
{
    static INotifications Machine => Stage.Current.Options.Notifications;

    public static void SendNotification(double seconds, string content, int notificationId, string title, string customLayout) =>
        Machine.Schedule(new Notification(notificationId, Stage.Current.Clock.DeviceNow.AddSeconds(seconds), title, content, customLayout));

    public static void Cancel(int notificationId) => Machine.Cancel(notificationId);
    public static void CancelAll() => Machine.CancelAll();
}
