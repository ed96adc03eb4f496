namespace Lobbyhop.Host.Device;

/// <param name="Email">Empty if the player did not share one.</param>
public sealed record SocialProfile(string Id, string Name, string Email);
