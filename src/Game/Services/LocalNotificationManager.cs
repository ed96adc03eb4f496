using Lobbyhop.Host.Device;

/// <summary>Reminders to come back. Each kind has its own ids, and a reminder replaces a pending one with the same id.</summary>
public static class LocalNotificationManager
{
    public const int HEART_NOTIFICATION_ID = 1000, DAILY_BONUS_ID = 3000, COMEBACK_ID = 4000;
    const int WelcomeId = 9001;

    static INotifications Machine => Stage.Current.Options.Notifications;

    public static void SendNotification(double seconds, string content, int notificationId, string title, string customLayout) =>
        Machine.Schedule(new(notificationId, Stage.Current.Clock.DeviceNow.AddSeconds(seconds), title, content, customLayout));

    public static void SendNoti_WelcomeMsg() =>
        SendNotification(10, I18nExtension.GetTextI18n("welcome_content"), WelcomeId,
            I18nExtension.GetTextI18n("welcome_title"), "layout_noti_wide");

    public static void Cancel(int notificationId) => Machine.Cancel(notificationId);
    public static void CancelAll() => Machine.CancelAll();
}
