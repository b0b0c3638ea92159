/*
 * Names the reason that a StoreException gives and a PurchaseError carries to the listeners.
 */
namespace Game.Online;

/// <summary>Why a purchase failed.</summary>
public enum PurchaseStatus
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
