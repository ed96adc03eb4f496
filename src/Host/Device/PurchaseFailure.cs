/*
 * Lists the reasons that IStoreListener.OnPurchaseFailed can report; renaming a member changes
 * what analytics receives.
 */
namespace Lobbyhop.Host.Device;

/// <summary>Analytics receives these names.</summary>
public enum PurchaseFailure
{
    PurchasingUnavailable,
    ExistingPurchasePending,
    ProductUnavailable,
    SignatureInvalid,
    UserCancelled,
    PaymentDeclined,
    DuplicateTransaction,
    Unknown,
}
