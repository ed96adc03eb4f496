/// <summary>Saved data on its way to the server.</summary>
public sealed class SyncPush
{
    public required string Payload { get; init; }
    public required bool IsFull { get; init; }

    /// <summary>This device's data take over the account.</summary>
    public required bool IsForced { get; init; }
}
