namespace Lobbyhop.Host.Device;

/// <summary>Reminders that the player's machine shows while the game is away.</summary>
public interface INotifications
{
    /// <summary>Replaces a waiting one of the same id.</summary>
    void Schedule(Notification notification);
    void Cancel(int id);

    /// <summary>Also removes notifications that are already shown.</summary>
    void CancelAll();
}

/// <param name="Layout">The requested look; systems with only one look ignore it.</param>
public sealed record Notification(int Id, DateTime At, string Title, string Text, string Layout);
