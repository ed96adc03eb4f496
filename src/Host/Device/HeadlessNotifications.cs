namespace Lobbyhop.Host.Device;

/// <summary>Records scheduled notifications without showing them.</summary>
public sealed class HeadlessNotifications : INotifications
{
    public SortedDictionary<int, Notification> Waiting { get; } = [];
    public void Schedule(Notification notification) => Waiting[notification.Id] = notification;
    public void Cancel(int id) => Waiting.Remove(id);
    public void CancelAll() => Waiting.Clear();
}
