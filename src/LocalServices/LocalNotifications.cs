using Lobbyhop.Host;
using Lobbyhop.Host.Device;

namespace Lobbyhop.LocalServices;

/// <summary>Keeps reminders for the minimised window, which asks for those that are due. They end with the program.</summary>
public sealed class LocalNotifications : INotifications
{
    readonly Dictionary<int, Notification> pending = [];

    static DateTime Now => Stage.Current.Clock.DeviceNow;

    /// <summary>One whose time has passed already is dropped.</summary>
    public void Schedule(Notification notification)
    {
        if (notification.At > Now) pending[notification.Id] = notification;
    }

    public void Cancel(int id) => pending.Remove(id);
    public void CancelAll() => pending.Clear();

    /// <summary>The earliest reminder that is due, as one line; null if there is none.</summary>
    public string? TakeDue()
    {
        if (pending.Values.Where(static n => n.At <= Now).MinBy(static n => n.At) is not { } due) return null;
        pending.Remove(due.Id);
        return due.Text == "" ? due.Title : $"{due.Title} {due.Text}";
    }
}
