/*
 * Drives a store through initialisation, purchase and confirmation, each as a task started by Run
 * with a limit on the wait. Initialisation fills the product list, which a purchase needs to find
 * its product. The end of the purchase task does not mean success: goods are announced only
 * through ProcessPurchase, fed by the store's Delivered event and by the unconfirmed transactions
 * of the start. The receiver then calls ConfirmPurchase with the transaction id.
 */
namespace Game.Online;

/// <summary>The purchaser over an <see cref="IStoreService"/>. It turns the store's answers and failures into events.</summary>
public sealed class StorePurchase : Owner, IPurchase
{
    private const float RequestTimeout = 30;

    /// <summary>A player may leave the store's dialog open for a long time. After this the order waits for the next start.</summary>
    private const float PurchaseTimeout = 3600;

    private readonly IStoreService store;
    private List<StoreProduct> products = [];

    public StorePurchase(IStoreService store)
    {
        this.store = store;
        // Subscribed before the store is initialised, so a delivery that comes early is passed on
        // too.
        store.Delivered += ProcessPurchase;
    }

    public event Action<PurchaseInitialize>? PurchaseInitialized;

    public event Action<PurchaseError>? PurchaseFailed;

    public event Action<PurchaseComplete>? PurchaseCompleted;

    public event Action<PurchaseProcess>? PurchaseProcessing;

    public override TimeKind Time => TimeKind.Real;

    public IReadOnlyList<IProduct> Products => products;

    public bool IsInitialized { get; private set; }

    public void InitializePurchasing(IReadOnlyList<ProductData> productData) => Run(Initialize(productData));

    public void Purchase(string productId)
    {
        // An unknown id gives null and fails the pattern just as an unavailable product does.
        // Before initialisation the list is empty, so the failure is then PurchasingUnavailable.
        if (Find(productId) is not { IsAvailable: true })
        {
            Logger.Log($"[StorePurchase] {productId} FAILED");
            Fail(productId, IsInitialized ? PurchaseStatus.ProductUnavailable : PurchaseStatus.PurchasingUnavailable);
            return;
        }

        Logger.Log($"[StorePurchase] {productId} PROCESSING");
        // Listeners hear of the process before the store is asked, so this event precedes any
        // answer to this request.
        Listeners.Call(PurchaseProcessing, new PurchaseProcess(productId));
        Run(InitiatePurchase(productId));
    }

    public void ConfirmPurchase(string transactionId)
    {
        if (transactionId != "")
            Run(Confirm(transactionId));
    }

    public void RestorePurchases() =>
        Logger.Log(IsInitialized ? $"[StorePurchase] Restoring is not supported on {Environment.OSVersion.Platform}." : "[StorePurchase] Not initialized.");

    private StoreProduct? Find(string productId) => products.Find(product => product.Id == productId);

    private async Task Initialize(IReadOnlyList<ProductData> productData)
    {
        try
        {
            StoreStart start = await Await(store.Initialize(productData), RequestTimeout);
            // The list and the flag are set before the old transactions are processed, because
            // ProcessPurchase looks up their products and listeners may read both.
            products = [.. start.Products];
            IsInitialized = true;
            Logger.Log($"[StorePurchase] initialized with {products.Count} products");
            foreach (StoreTransaction transaction in start.Unconfirmed)
                ProcessPurchase(transaction);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Logger.LogWarning($"[StorePurchase] the store did not start: {error.Message}");
        }

        // Reached after success and after failure, but not after a cancellation, which leaves the
        // method. NotReady means that no start has succeeded so far.
        Listeners.Call(PurchaseInitialized, new PurchaseInitialize(IsInitialized ? InitializationStatus.Ready : InitializationStatus.NotReady));
    }

    private async Task InitiatePurchase(string productId)
    {
        try
        {
            await Await(store.Purchase(productId), PurchaseTimeout);
        }
        catch (StoreException refusal)
        {
            // A reason outside the enum, such as a cast number, is reported as Unknown.
            Fail(productId, Enum.IsDefined(refusal.Reason) ? refusal.Reason : PurchaseStatus.Unknown);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            // Only a refusal proves that nothing was charged, so this is no failure and the order stays open.
            Logger.LogWarning($"[StorePurchase] the outcome of {productId} is unknown: {error.Message}");
        }
    }

    private async Task Confirm(string transactionId)
    {
        try
        {
            await Await(store.Confirm(transactionId), RequestTimeout);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Logger.LogWarning($"[StorePurchase] {transactionId} is confirmed at the next start: {error.Message}");
        }
    }

    private void ProcessPurchase(StoreTransaction transaction)
    {
        // A transaction can name a product that the list lacks, or arrive before the list is
        // filled. It is still announced, with a bare product that has only the id and the payment.
        StoreProduct product = (Find(transaction.ProductId) ?? new StoreProduct { Id = transaction.ProductId }) with { Transaction = transaction };
        Listeners.Call(PurchaseCompleted, new PurchaseComplete(product.Id, product.Receipt, product));
    }

    private void Fail(string productId, PurchaseStatus status) => Listeners.Call(PurchaseFailed, new PurchaseError(productId, status, Find(productId)));
}
