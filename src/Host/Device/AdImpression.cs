namespace Lobbyhop.Host.Device;

/// <summary>An ad that was seen, and what it earned in US dollars.</summary>
public sealed record AdImpression(AdKind Kind, string Network, string Instance, string Placement, double Revenue);
