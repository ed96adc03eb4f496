/*
 * Sorts products by kind; Consumable comes first, so it is the enum's default value.
 */
namespace Lobbyhop.Host.Device;

public enum ProductKind { Consumable, NonConsumable, Subscription }
