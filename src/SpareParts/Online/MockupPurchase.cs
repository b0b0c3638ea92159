namespace Game.Online;

/// <summary>For tests only: a purchaser without a store, whose purchases complete inside the call.</summary>
public sealed class MockupPurchase : IPurchase
{
    private readonly List<IProduct> products = [];

    public event Action<PurchaseInitialize>? PurchaseInitialized;

    public event Action<PurchaseComplete>? PurchaseCompleted;

    public event Action<PurchaseError>? PurchaseFailed { add { } remove { } }

    public event Action<PurchaseProcess>? PurchaseProcessing { add { } remove { } }

    public IReadOnlyList<IProduct> Products => products;

    public bool IsInitialized { get; private set; }

    public void InitializePurchasing(IReadOnlyList<ProductData> productData)
    {
        products.AddRange(productData.Select(static data => new MockupProduct(data)));
        IsInitialized = true;
        PurchaseInitialized?.Invoke(new PurchaseInitialize(InitializationStatus.Ready));
    }

    public void Purchase(string productId) => PurchaseCompleted?.Invoke(new PurchaseComplete(productId, "", products.Find(product => product.Id == productId)));

    public void ConfirmPurchase(string transactionId)
    {
    }

    public void RestorePurchases()
    {
    }
}
