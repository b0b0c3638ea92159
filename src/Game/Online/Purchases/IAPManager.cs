using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Online;

/// <summary>
/// Sells the products of IapConfig so that a crash at any moment neither loses nor doubles a purchase: the order is on the
/// disk before the store is asked, and the goods are on the disk before the store is told that they arrived. Screens use it
/// through <see cref="UIBuyButton"/>.
/// </summary>
public sealed partial class IAPManager(
    Host host, IPurchase purchaser, IStoreService store, PurchaseGrants grants, DatasaveManager saves, NotifyQueueService popups,
    CloudSaveController cloud) : Service
{
    /// <summary>Seconds without an answer after which the player is told that the purchase is pending.</summary>
    public const float SilenceTimeout = 30;

    private const float WriteTimeout = 10;

    private readonly PurchaseOrders orders = new(host);
    private readonly Dictionary<string, Request> requests = [];

    /// <summary>Every success and every failure that the store reports; the product is null when the store does not know it.</summary>
    public event Action<PurchaseState, IProduct?>? OnPurchaseEvent;

    /// <summary>No money changes hands.</summary>
    public bool IsDemo => store.IsDemo;

    /// <summary>Whether the product is in the catalogue with a price, and a feature grants it.</summary>
    public bool IsOffered(string productId) => FindPackage(productId) is { Price: > 0 } && grants.Find(productId) != null;

    public bool CanBuy(string productId, string context) => IsOffered(productId) && grants.Find(productId)!.CanBuy(context);

    /// <param name="productId">The id of its row in IapConfig.</param>
    /// <param name="context">A short text that tells the product's grant what was meant, such as a gun or a tier.</param>
    /// <param name="onPurchaseComplete">Called exactly once. It only shows the result; the goods come from <see cref="PurchaseGrants"/>.</param>
    public void BuyProduct(string productId, string context, Action<PurchaseResult>? onPurchaseComplete)
    {
        Logger.Log($"[IAPManager] Buy Process Started for {productId}");
        if (requests.ContainsKey(productId))
        {
            Listeners.Call(onPurchaseComplete, new PurchaseResult(PurchaseState.Pending, FindPackage(productId), []));
            return;
        }

        if (!CanBuy(productId, context))
        {
            Listeners.Call(onPurchaseComplete, new PurchaseResult(PurchaseState.Fail, FindPackage(productId), []));
            return;
        }

        Request request = new(onPurchaseComplete);
        requests.Add(productId, request);
        WaitingPanel.Show();
        Run(BuyProductWithId(productId, context, request));
    }

    public override void OnInit()
    {
        purchaser.PurchaseInitialized += OnPurchaseInitialized;
        purchaser.PurchaseCompleted += OnPurchaseCompleted;
        purchaser.PurchaseFailed += OnPurchaseFailed;
        Init(DataManager.Base.IapConfig.Rows);
    }

    private async Task BuyProductWithId(string productId, string context, Request request)
    {
        if (!IsInitialized && !isStarting)
        {
            StartStore();
            await Until(() => !isStarting);
        }

        // The new start may have delivered an earlier order of this product, which has answered the request.
        if (request.IsAnswered)
            return;

        if (!IsInitialized)
        {
            Logger.Log("[IAPManager] BuyProductID FAIL. Store not initialized.");
            Answer(productId, PurchaseState.Fail, []);
        }
        else if (orders.ContextOf(productId) != null)
        {
            Answer(productId, PurchaseState.Pending, []);
        }
        else if (await TryOpenOrder(productId, context))
        {
            Logger.Log($"[IAPManager] Buy product with id: {productId}");
            purchaser.Purchase(productId);
            if (!await this.UntilAnswered(() => request.IsAnswered, SilenceTimeout))
                Answer(productId, PurchaseState.Pending, []);
        }
    }

    private async Task<bool> TryOpenOrder(string productId, string context)
    {
        try
        {
            await Await(orders.Open(productId, context), WriteTimeout);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or TimeoutException)
        {
            Logger.LogWarning($"[IAPManager] the order of {productId} cannot be written: {error.Message}");
            OnPurchaseFailed(new PurchaseError(productId, PurchaseStatus.PurchasingUnavailable, GetProduct(productId)));
            return false;
        }
    }

    private void OnPurchaseFailed(PurchaseError error)
    {
        Logger.Log($"[IAPManager] Buy Product failed for {error.ProductId} Failed. Reason: {error.ErrorType}");
        orders.Drop(error.ProductId);
        Answer(error.ProductId, PurchaseState.Fail, []);
        Listeners.Call(OnPurchaseEvent, PurchaseState.Fail, error.Product);
    }

    /// <summary>Answers the product's request, if one is waiting. Loot that no screen takes is shown at home.</summary>
    private void Answer(string productId, PurchaseState state, IReadOnlyList<LootParams> loot)
    {
        PurchaseResult result = new(state, FindPackage(productId), loot);
        if (requests.Remove(productId, out Request? request))
        {
            request.IsAnswered = true;
            if (requests.Count == 0)
                WaitingPanel.Hide();
            Listeners.Call(request.Callback, result);
        }

        if (result.TakeLoot() is { Count: > 0 } unshown)
            popups.EnQueue(new NotifyPurchase(this, unshown));
    }

    private sealed class Request(Action<PurchaseResult>? callback)
    {
        public Action<PurchaseResult>? Callback => callback;

        public bool IsAnswered { get; set; }
    }
}
