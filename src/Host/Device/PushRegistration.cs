namespace Lobbyhop.Host.Device;

/// <summary>What the push service needs to know of the game. All handlers are called on the game's thread.</summary>
public sealed record PushRegistration(string AppId, string SenderId)
{
    /// <summary>A message that arrives during play is shown as a notification too.</summary>
    public bool ShowsInForeground { get; init; }
    public required Action<PushMessage> Received { get; init; }
    public required Action<PushMessage> Opened { get; init; }

    /// <summary>Called with the first token and with each new one.</summary>
    public required Action<PushSubscription> SubscriptionChanged { get; init; }
    public required Action<(bool From, bool To)> PermissionChanged { get; init; }
    public required Action<(bool From, bool To)> EmailSubscriptionChanged { get; init; }
}
