/// <summary>
/// Saved data on its way to the server. Whoever sends it says how that ended; until then all it carries counts as unsent.
/// </summary>
public sealed class SyncPush
{
    public required string Payload { get; init; }

    /// <summary>It carries everything, not only the changes.</summary>
    public required bool IsFull { get; init; }

    /// <summary>This device's data win over the server's copy.</summary>
    public required bool IsForced { get; init; }

    /// <summary>How many full pushes had been asked for when this one was made.</summary>
    internal int Asks { get; init; }
}
