namespace Game.Online;

/// <summary>A purchaser. Every result arrives as an event, on the frame.</summary>
public interface IPurchase
{
    /// <summary>Comes after the unconfirmed purchases of earlier runs were delivered again.</summary>
    event Action<PurchaseInitialize>? PurchaseInitialized;

    event Action<PurchaseError>? PurchaseFailed;

    /// <summary>A purchase was paid. It can be reported again until it is confirmed.</summary>
    event Action<PurchaseComplete>? PurchaseCompleted;

    /// <summary>A purchase was handed to the store.</summary>
    event Action<PurchaseProcess>? PurchaseProcessing;

    /// <summary>Empty until it is initialised.</summary>
    IReadOnlyList<IProduct> Products { get; }

    bool IsInitialized { get; }

    void InitializePurchasing(IReadOnlyList<ProductData> productData);

    void Purchase(string productId);

    /// <summary>Tells the store that the goods of a transaction are safe.</summary>
    void ConfirmPurchase(string transactionId);

    void RestorePurchases();
}
