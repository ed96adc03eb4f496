namespace Lobbyhop.Host.Device;

/// <summary>Which campaign brought the player. Null where the service does not know.</summary>
public sealed record Attribution(
    string? TrackerName = null,
    string? Network = null,
    string? Campaign = null,
    string? AdGroup = null,
    string? Creative = null,
    string? AdId = null,
    string? ClickLabel = null,
    string? TrackerToken = null);
