namespace Lobbyhop.LocalServices;

sealed record Account
{
    public int Id { get; init; }

    /// <summary>The login name: "device" or "social", a space, and the id there.</summary>
    public string Name { get; init; } = "";

    /// <summary>The name that other players see.</summary>
    public string FullName { get; init; } = "";
    public int AvatarId { get; init; }
    public string AvatarUrl { get; init; } = "";

    /// <summary>Of the device at the last login, like "de".</summary>
    public string Language { get; init; } = "";

    /// <summary>The id of the device that pushed the save last.</summary>
    public string LastDevice { get; init; } = "";
    public string DeviceName { get; init; } = "";

    /// <summary>The time of the last push; empty if there was none.</summary>
    public string LastSync { get; init; } = "";

    public bool HasSave => LastSync != "";
}
