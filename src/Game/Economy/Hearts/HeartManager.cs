/// <summary>The lives for the levels of the map.</summary>
public sealed class HeartManager : HeartPool<HeartManager>
{
    const int NotificationId = LocalNotificationManager.HEART_NOTIFICATION_ID;

    static readonly PerSave<bool> lost = new(static () => false);

    /// <summary>A heart was lost since the map looked last; it shows and clears that.</summary>
    public static ref bool isLoseHeart => ref lost.Value;

    static TableGlobal Settings => TableManager.Instance.tableGlobal;
    protected override DataItemBase Data => DataManager.Get().currency;
    protected override int Hearts { get => DataManager.Get().currency.Hearts; set => DataManager.Get().currency.Hearts = value; }
    protected override int Max => Settings.heartMax;
    protected override int Interval => Settings.heartInterval;
    protected override int UnlimitMax => Settings.heartUnlimitMax;
    protected override void AnnounceUnlimit() => EventManager.Fire(new UnLimitHeartEvent());
    protected override void OnLost() => isLoseHeart = true;

    /// <summary>When the game goes to sleep without a heart: tells the player when the next one is there, but not at night.</summary>
    public static void CheckPushNotification2()
    {
        LocalNotificationManager.Cancel(NotificationId);
        int left = GetTimeRecoverTimeLeft();
        if (GetHeart() > 0 || left <= 0) return;
        var now = Stage.Current.Clock.DeviceNow;
        var fire = now.AddSeconds(left);
        if (fire.Hour <= 7) fire = Later(fire, now.Date.AddHours(8));
        else if (fire.Hour >= 22) fire = Later(fire, now.Date.AddDays(1).AddHours(8));
        double delay = (fire - now).TotalSeconds;
        if (delay < GetUnlimitTime()) return;
        LocalNotificationManager.SendNotification((int)delay, I18nExtension.GetTextI18n("notification_heart_regain_content"),
            NotificationId,
            I18nExtension.GetTextI18n("notification_heart_regain_title"), "layout_noti_heart_regain");
    }

    static DateTime Later(DateTime a, DateTime b) => a > b ? a : b;
}
