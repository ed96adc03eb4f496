namespace Lobbyhop.Host.Device;

/// <summary>Reminders that the player's machine shows while the game is away.</summary>
public interface INotifications
{
    /// <summary>A notification has fallen due and is shown.</summary>
    event Action<Notification> Received;

    /// <summary>Notifications on a channel that was not registered are dropped.</summary>
    void RegisterChannel(GameNotificationChannel channel);

    /// <summary>Replaces a waiting one of the same id.</summary>
    void Schedule(Notification notification);
    void Cancel(int id);

    /// <summary>Also removes notifications that are already shown.</summary>
    void CancelAll();
}
