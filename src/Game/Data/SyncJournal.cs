/// <summary>What the server does not know yet.</summary>
sealed class SyncJournal
{
    /// <summary>Changes since the last push, by the key of the saved text.</summary>
    public Dictionary<string, SyncEntry> Changes { get; } = [];

    /// <summary>Texts whose copy the server must replace, with the push that is taking the news there, if any.</summary>
    public required Dictionary<string, SyncPush?> ForceSet { get; init; }

    public HashSet<SyncPush> UnderWay { get; } = [];

    /// <summary>Full pushes asked for in this run.</summary>
    public int Asks { get; set; }
}
