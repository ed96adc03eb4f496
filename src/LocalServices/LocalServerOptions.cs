namespace Lobbyhop.LocalServices;

public sealed record LocalServerOptions
{
    /// <summary>What anybody may fetch, and the parameters in "remote.json".</summary>
    public string Files { get; init; } = Path.Combine(AppContext.BaseDirectory, "packs/server");

    /// <summary>Where the accounts lie; null: in memory only.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Of the player, like "AT".</summary>
    public string Country { get; init; } = "US";
}
