/*
 * Holds waiting notifications by id: scheduling an id again replaces the earlier one, and
 * cancelling an unknown id does nothing.
 */
namespace Lobbyhop.Host.Device;

/// <summary>Records scheduled notifications. None ever falls due.</summary>
public sealed class HeadlessNotifications : INotifications
{
    /// <summary>
    /// Subscribers are not kept, since nothing is delivered here.
    /// </summary>
    public event Action<Notification> Received { add { } remove { } }
    public List<GameNotificationChannel> Channels { get; } = [];
    public SortedDictionary<int, Notification> Waiting { get; } = [];

    public void RegisterChannel(GameNotificationChannel channel) => Channels.Add(channel);
    public void Schedule(Notification notification) => Waiting[notification.Id] = notification;
    public void Cancel(int id) => Waiting.Remove(id);
    public void CancelAll() => Waiting.Clear();
}
