namespace Lobbyhop.Host.Device;

/// <summary>Reminders that the player's machine shows while the game is away.</summary>
public interface INotifications
{
    /// <summary>Replaces a waiting one of the same id.</summary>
    void Schedule(Notification notification);
    void Cancel(int id);

    /// <summary>Also takes back those that are shown.</summary>
    void CancelAll();
}

/// <param name="Layout">The look that its owner wishes; machines that know one look only ignore it.</param>
public sealed record Notification(int Id, DateTime At, string Title, string Text, string Layout);
