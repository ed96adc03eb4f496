namespace Lobbyhop.Host.Device;

/// <summary>Why a store could not start, or could not fetch a product.</summary>
public enum StoreFailure { PurchasingUnavailable, NoProductsAvailable }
