/*
 * Names a product for the store to register or fetch, consumable unless told otherwise.
 */
namespace Lobbyhop.Host.Device;

public sealed record ProductDefinition(string Id, ProductKind Kind = ProductKind.Consumable);
