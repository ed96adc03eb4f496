using Lobbyhop.Host;
using Lobbyhop.Host.Device;

namespace Lobbyhop.LocalServices;

/// <summary>Keeps reminders until they are due and shows them as notifications of the desktop. They end with the program.</summary>
public sealed class LocalNotifications : INotifications
{
    readonly HashSet<string> channels = [];
    readonly Dictionary<int, Notification> pending = [];
    readonly List<uint> shown = [];

    public event Action<Notification>? Received;

    static DateTime Now => Stage.Current.Clock.DeviceNow;
    static IDevice Desktop => Stage.Current.Device;

    public void RegisterChannel(GameNotificationChannel channel) => channels.Add(channel.Id);

    /// <summary>One whose time has passed already is dropped.</summary>
    public void Schedule(Notification notification)
    {
        if (notification.At > Now && channels.Contains(notification.Channel)) pending[notification.Id] = notification;
    }

    public void Cancel(int id) => pending.Remove(id);

    public void CancelAll()
    {
        shown.ForEach(Desktop.RemoveNotification);
        shown.Clear();
        pending.Clear();
    }

    /// <summary>Shows the earliest reminder that is due.</summary>
    /// <returns>The reminder as one line if the desktop could not show it, otherwise null.</returns>
    public string? ShowDue()
    {
        if (pending.Values.Where(static n => n.At <= Now).MinBy(static n => n.At) is not { } due) return null;
        pending.Remove(due.Id);
        Received?.Invoke(due);
        if (Desktop.ShowNotification(due.Title, due.Text) is not { } handle) return $"{due.Title} {due.Text}".TrimEnd();
        shown.Add(handle);
        return null;
    }
}
