using Lobbyhop.Host.Device;

/// <summary>Reminders to come back. Each kind has its id: hearts 1000, daily bonus 3000 and on, come back 4000 and on, piggy bank 100000.</summary>
public static class LocalNotificationManager
{
    static INotifications Machine => Stage.Current.Options.Notifications;

    public static void SendNotification(double seconds, string content, int notificationId, string title, string customLayout) =>
        Machine.Schedule(new Notification(notificationId, Stage.Current.Clock.DeviceNow.AddSeconds(seconds), title, content, customLayout));

    public static void SendNoti_WelcomeMsg() =>
        SendNotification(10, I18nExtension.GetTextI18n("welcome_content"), 9001, I18nExtension.GetTextI18n("welcome_title"), "layout_noti_wide");

    public static void Cancel(int notificationId) => Machine.Cancel(notificationId);
    public static void CancelAll() => Machine.CancelAll();
}
