namespace Lobbyhop.Host.Device;

/// <summary>How the push service addresses this device.</summary>
public sealed record PushSubscription(string UserId, string Token, bool IsSubscribed);
