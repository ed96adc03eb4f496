/*
 * Keeps local reminders behind a one-time setup. OnRegister runs InitPush, which calls Initialize
 * with a single channel and then logs each reminder received. LocalNotificationManager sends and
 * cancels through the shared instance, and each such call goes through Platform, which throws
 * until Initialize has run.
 */
using Lobbyhop.Host.Device;

/// <summary>Registers the game's notification channel, once a run, and schedules reminders on it.</summary>
public sealed class LocalPushInit : SingletonPersistent<LocalPushInit>
{
    string defaultChannelId = "";

    public bool Initialized { get; private set; }

    INotifications Platform =>
        Initialized ? Stage.Options.Notifications : throw new InvalidOperationException("Must call Initialize() first.");

    protected override void OnRegister() => InitPush();

    void InitPush()
    {
        const string Name = GameUtils.ProductName;
        Initialize([new(LocalNotificationManager.GetNotificationChannelIDDefault(), Name, "Notification Channel " + Name)]);
        Platform.Received += static n => Log.Info($"Notification {n.Id} received on {n.Channel}: {n.Title} | {n.Text}");
    }

    /// <param name="channels">Reminders are sent on the first one.</param>
    public void Initialize(GameNotificationChannel[] channels)
    {
        // A second call throws, so the first channels and the default id stay for the whole run.
        if (Initialized) throw new InvalidOperationException("NotificationsManager already initialized.");
        // Set before the loop, because Platform throws while this is false. The array needs at
        // least one channel.
        Initialized = true;
        defaultChannelId = channels[0].Id;
        foreach (var channel in channels) Platform.RegisterChannel(channel);
    }

    /// <summary>
    /// The delay counts from the device's clock: the welcome message passes 10 and is due ten
    /// seconds from now.
    /// </summary>
    public void SendNotification(string content, int id, string title, string customLayout, double seconds) =>
        Platform.Schedule(new(id, Stage.Clock.DeviceNow.AddSeconds(seconds), title, content, customLayout, defaultChannelId));

    public void CancelNotification(int id) => Platform.Cancel(id);
    public void CancelAllNotifications() => Platform.CancelAll();
}
