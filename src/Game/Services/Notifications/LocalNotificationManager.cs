/// <summary>Reminders to come back. Each kind has its own ids, and a reminder replaces a pending one with the same id.</summary>
public static class LocalNotificationManager
{
    public const int HEART_NOTIFICATION_ID = 1000, CLAIM_COIN_HOTEL_ID = 2000, DAILY_BONUS_ID = 3000, COMEBACK_ID = 4000;
    const int WelcomeId = 9001;

    public static void SendNotification(double seconds, string content, int notificationId, string title, string customLayout) =>
        LocalPushInit.Instance.SendNotification(content, notificationId, title, customLayout, seconds);

    /// <summary>Without a template the reminder is a single line. With one it has a title and a text.</summary>
    /// <param name="term">Of the line. The title's term ends in "_title", the text's in "_content".</param>
    /// <param name="lineLayout">For the single line, if that looks different.</param>
    public static void SendReminder(double seconds, int notificationId, string term, string layout, string? lineLayout = null)
    {
        string template = TableManager.Instance.tableGlobal.localPushTemplate.Trim();
        if (template == "") SendNotification(seconds, "", notificationId, I18nExtension.GetTextI18n(term), lineLayout ?? layout);
        else SendNotification(seconds, I18nExtension.GetTextI18n(term + "_content"), notificationId,
            I18nExtension.GetTextI18n(term + "_title"), layout + template);
    }

    public static void SendNoti_WelcomeMsg() =>
        SendNotification(10, I18nExtension.GetTextI18n("welcome_content"), WelcomeId,
            I18nExtension.GetTextI18n("welcome_title"), "layout_noti_wide");

    public static void Cancel(int notificationId) => LocalPushInit.Instance.CancelNotification(notificationId);
    public static void CancelAll() => LocalPushInit.Instance.CancelAllNotifications();
    public static string GetNotificationChannelIDDefault() => GameUtils.AppIdentifier;
}
