using Game.Data;

namespace Game.Online;

/// <summary>Turns the store's deliveries into saved goods, each transaction once.</summary>
public sealed partial class IAPManager
{
    private const float SecondsBetweenFlushes = 5;

    private readonly List<PurchaseComplete> heldDeliveries = [];

    /// <summary>The transactions of this run that could not be granted or saved yet, with their products.</summary>
    private readonly Dictionary<string, string> unconfirmed = [];

    /// <summary>Until the start's cloud check has ended, it may replace the save, and with it whatever was granted.</summary>
    private bool isSaveFinal;

    public override void OnUpdate()
    {
        if (isSaveFinal || cloud.IsRunning)
            return;

        isSaveFinal = true;
        GrantHeldDeliveries();
    }

    private void OnPurchaseCompleted(PurchaseComplete delivery)
    {
        Logger.Log($"[IAPManager] OnPurchaseCompleted. {delivery.ProductId}");
        if (isSaveFinal || requests.ContainsKey(delivery.ProductId))
            Deliver(delivery);
        else
            heldDeliveries.Add(delivery);
    }

    private void GrantHeldDeliveries()
    {
        if (!isSaveFinal)
            return;

        heldDeliveries.ForEach(Deliver);
        heldDeliveries.Clear();
        if (IsInitialized)
            orders.DropAbandoned(isAwaited: unconfirmed.ContainsValue);
    }

    private void Deliver(PurchaseComplete delivery)
    {
        (string productId, string transactionId) = (delivery.ProductId, delivery.ProductResult?.TransactionId ?? "");
        if (unconfirmed.ContainsKey(transactionId))
            return;

        if (saves.User.HasTransaction(transactionId))
        {
            purchaser.ConfirmPurchase(transactionId);
            return;
        }

        unconfirmed[transactionId] = productId;
        if (Grant(productId) is not { } loot)
        {
            Answer(productId, PurchaseState.Pending, []);
            return;
        }

        saves.User.BuyIAP(productId, transactionId);
        Run(ConfirmWhenSaved(productId, transactionId));
        Answer(productId, PurchaseState.Success, loot);
        Listeners.Call(OnPurchaseEvent, PurchaseState.Success, delivery.ProductResult);
    }

    /// <summary>Null when the product's line is missing or throws.</summary>
    private IReadOnlyList<LootParams>? Grant(string productId)
    {
        if (grants.Find(productId) is not { } line)
        {
            Logger.LogWarning($"[IAPManager] {productId} was delivered, but no feature grants it. It stays unconfirmed.");
            return null;
        }

        try
        {
            return line.Grant(orders.ContextOf(productId) ?? "");
        }
        catch (Exception error)
        {
            Logger.LogError($"IAPManager, {productId} stays unconfirmed", error);
            return null;
        }
    }

    /// <summary>Completes inside the call unless the disk refuses the save.</summary>
    private async Task ConfirmWhenSaved(string productId, string transactionId)
    {
        while (!saves.Flush())
            await Wait(SecondsBetweenFlushes);

        unconfirmed.Remove(transactionId);
        purchaser.ConfirmPurchase(transactionId);
        orders.Drop(productId);
    }
}
