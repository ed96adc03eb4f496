namespace Lobbyhop.Host.Device;

/// <summary>A kind of notifications, as the system lists it.</summary>
public sealed record GameNotificationChannel(string Id, string Name, string Description);
