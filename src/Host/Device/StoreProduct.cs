namespace Lobbyhop.Host.Device;

/// <param name="Currency">The ISO 4217 code of the currency in which the player pays.</param>
public sealed record StoreProduct(string Id, bool IsAvailable, decimal Price, string Currency);
