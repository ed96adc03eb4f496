namespace Lobbyhop.Host.Device;

/// <summary>By what the support desk knows the game.</summary>
public sealed record SupportDeskAccount(string ApiKey, string Domain, string PlatformId);
