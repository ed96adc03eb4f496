namespace Lobbyhop.Bot;

/// <summary>Who starts a <see cref="WholeGame"/>, and when. The defaults are a first start.</summary>
public sealed record Start
{
    /// <summary>The newest hotel; all before it are completed.</summary>
    public int Hotel { get; init; } = 1;

    /// <summary>Levels won in that hotel. -1: all but the last.</summary>
    public int Won { get; init; }

    /// <summary>In each hotel. Null keeps what a new player has.</summary>
    public int? Coins { get; init; }
    public int? Gems { get; init; }

    /// <summary>The player owns the best version of everything that is for sale by now.</summary>
    public bool Upgraded { get; init; }

    /// <summary>Save keys of the map tutorials that are still to come. A player with progress has seen all others.</summary>
    public IReadOnlyList<string> Tutorials { get; init; } = [];

    /// <summary>Reached achievements get their toast, whose close button ends the map's popups.</summary>
    public bool Toasts { get; init; }

    /// <summary>False: a player with progress is never offered the daily bonus, which would change the wallet on every new day.</summary>
    public bool DailyBonus { get; init; }

    /// <summary>Changes the saved game further, before the boot. The tables are loaded by then.</summary>
    public Action? Prepare { get; init; }

    /// <summary>Local time, for the device and the server.</summary>
    public DateTime Date { get; init; } = Clock.FirstDay;
    public string Language { get; init; } = "en";

    /// <summary>The server allows the developer panel and the testers' controls.</summary>
    public bool Tester { get; init; }
    public int Seed { get; init; } = 1;

    /// <summary>Null: a temporary folder that is deleted afterwards.</summary>
    public string? DataFolder { get; init; }

    internal bool HasProgress => Hotel > 1 || Won != 0;
}
