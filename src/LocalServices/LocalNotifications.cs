using Lobbyhop.Host.Device;

namespace Lobbyhop.LocalServices;

/// <summary>Keeps reminders for the minimised window, which asks for those that are due. They end with the program.</summary>
public sealed class LocalNotifications : INotifications
{
    readonly Dictionary<int, Notification> pending = [];

    public void Schedule(Notification notification) => pending[notification.Id] = notification;
    public void Cancel(int id) => pending.Remove(id);
    public void CancelAll() => pending.Clear();

    /// <summary>The earliest reminder that is due, as one line; null if there is none.</summary>
    public string? TakeDue(DateTime now)
    {
        if (pending.Values.Where(n => n.At <= now).MinBy(static n => n.At) is not { } due) return null;
        pending.Remove(due.Id);
        return due.Text == "" ? due.Title : $"{due.Title} – {due.Text}";
    }
}
