namespace Lobbyhop.Host.Device;

/// <summary>Keeps what waits, and shows it to nobody.</summary>
public sealed class HeadlessNotifications : INotifications
{
    public SortedDictionary<int, Notification> Waiting { get; } = [];
    public void Schedule(Notification notification) => Waiting[notification.Id] = notification;
    public void Cancel(int id) => Waiting.Remove(id);
    public void CancelAll() => Waiting.Clear();
}
