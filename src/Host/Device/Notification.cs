namespace Lobbyhop.Host.Device;

/// <param name="Layout">The requested look; systems with only one look ignore it.</param>
/// <param name="Channel">The id of a <see cref="GameNotificationChannel"/>.</param>
public sealed record Notification(int Id, DateTime At, string Title, string Text, string Layout, string Channel);
