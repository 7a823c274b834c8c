namespace Brindlecourt;

/// <summary>What the <see cref="Store"/> tells the game, always on a later frame than the call that caused it.</summary>
public interface IStoreListener
{
    void OnInitialized();

    void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason);

    /// <summary>A new order, or at the store's start one that is still open.</summary>
    void ProcessPurchase(StoreOrder order);
}

public enum PurchaseFailureReason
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
