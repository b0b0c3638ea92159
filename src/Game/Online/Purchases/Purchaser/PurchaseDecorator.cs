/*
 * Forwards calls inward to the wrapped purchaser and events outward to its own listeners, so
 * decorators can be stacked. The constructor subscribes one handler to each inner event. Each
 * handler raises the matching event here, and an override that leaves out the base call keeps that
 * event from the listeners.
 */
namespace Game.Online;

/// <summary>Wraps a purchaser and raises its events again. A subclass overrides a handler to add work around one.</summary>
public abstract class PurchaseDecorator : IPurchase
{
    protected PurchaseDecorator(IPurchase purchaser)
    {
        Purchaser = purchaser;
        // The handlers are virtual, so these subscriptions run a subclass's override. Events may
        // arrive from here on, before the subclass's constructor body has run; its field
        // initialisers have run by then.
        purchaser.PurchaseInitialized += PurchaseInitializedHandler;
        purchaser.PurchaseFailed += PurchaseFailedHandler;
        purchaser.PurchaseCompleted += PurchaseCompletedHandler;
        purchaser.PurchaseProcessing += PurchaseProcessingHandler;
    }

    public event Action<PurchaseInitialize>? PurchaseInitialized;

    public event Action<PurchaseError>? PurchaseFailed;

    public event Action<PurchaseComplete>? PurchaseCompleted;

    public event Action<PurchaseProcess>? PurchaseProcessing;

    public IPurchase Purchaser { get; }

    public IReadOnlyList<IProduct> Products => Purchaser.Products;

    public bool IsInitialized => Purchaser.IsInitialized;

    public virtual void InitializePurchasing(IReadOnlyList<ProductData> productData) => Purchaser.InitializePurchasing(productData);

    public virtual void Purchase(string productId) => Purchaser.Purchase(productId);

    public virtual void ConfirmPurchase(string transactionId) => Purchaser.ConfirmPurchase(transactionId);

    public virtual void RestorePurchases() => Purchaser.RestorePurchases();

    /// <summary>
    /// Passes this object's own event to Listeners.Call, as the other handlers do.
    /// </summary>
    protected virtual void PurchaseInitializedHandler(PurchaseInitialize answer) => Listeners.Call(PurchaseInitialized, answer);

    protected virtual void PurchaseFailedHandler(PurchaseError error) => Listeners.Call(PurchaseFailed, error);

    protected virtual void PurchaseProcessingHandler(PurchaseProcess process) => Listeners.Call(PurchaseProcessing, process);

    protected virtual void PurchaseCompletedHandler(PurchaseComplete purchase) => Listeners.Call(PurchaseCompleted, purchase);
}
