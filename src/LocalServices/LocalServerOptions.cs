namespace Lobbyhop.LocalServices;

public sealed record LocalServerOptions
{
    static readonly string packed = Path.Combine(AppContext.BaseDirectory, "packs/server");

    /// <summary>The folder of what anybody may fetch, and of the parameters in "remote.json".</summary>
    public string Files { get; init; } = packed;

    /// <summary>The folder of the content that only the server reads.</summary>
    public string Data { get; init; } = Path.Combine(packed, ServerData.FolderName);

    /// <summary>Where the database is kept; null keeps it in memory.</summary>
    public string? DataFolder { get; init; }

    /// <summary>The player's country, like "AT".</summary>
    public string Country { get; init; } = "US";

    /// <summary>Every device counts as a tester's.</summary>
    public bool Tester { get; init; }

    /// <summary>The server's date and time. It is read from the server's threads.</summary>
#pragma warning disable RS0030 // The one place where the system's clock comes in.
    public TimeProvider Clock { get; init; } = TimeProvider.System;
#pragma warning restore RS0030

    /// <summary>Social logins are accepted only with a token that this key has signed.</summary>
    public LoginKey LoginKey { get; init; } = new();

    /// <summary>The seed of the server's random source; null takes it from the clock.</summary>
    public int? Seed { get; init; }
}
