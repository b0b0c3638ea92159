/*
 * Plays a shop behind IStoreService, with SimulatedFailures deciding how its requests behave.
 * Initialize prices the catalogue and hands back transactions left from earlier runs; it has to
 * come before Purchase, which looks its product up in that list. Purchase asks the player, stores
 * a transaction and raises Delivered, and Confirm removes the transaction again. The unconfirmed
 * list is shared by all of these steps and is written to the device file as a whole.
 */
using Game.Core;
using Game.UI;

namespace Game.Online;

/// <summary>
/// Stands in for a store: it asks the player, charges nothing, and keeps each transaction in a file of this device until
/// the game confirms it.
/// </summary>
public sealed class DemoStore : Owner, IStoreService
{
    /// <summary>A slow store delivers after the game has told the player that the purchase is pending.</summary>
    private const float LateDelivery = IAPManager.SilenceTimeout + 5;

    private readonly SimulatedFailures failures;
    private readonly StoreSettings settings;
    private readonly DeviceFile<List<StoreTransaction>> file;
    private readonly List<StoreTransaction> unconfirmed;
    private List<StoreProduct> products = [];

    public DemoStore(Host host, SimulatedFailures failures, StoreSettings settings)
    {
        (this.failures, this.settings) = (failures, settings);
        file = new DeviceFile<List<StoreTransaction>>(host, "demo-store");
        unconfirmed = file.Read() ?? [];
    }

    public event Action<StoreTransaction>? Delivered;

    public override TimeKind Time => TimeKind.Real;

    public bool IsDemo => true;

    /// <summary>Why purchases fail while the store is set to <see cref="EServiceBehaviour.Failing"/>.</summary>
    public PurchaseStatus FailureReason { get; set; } = PurchaseStatus.PaymentDeclined;

    public IReadOnlyList<StoreTransaction> Unconfirmed => unconfirmed;

    public async Task<StoreStart> Initialize(IReadOnlyList<ProductData> catalog)
    {
        bool isSound = await failures.Request(EService.Store);
        // After an unsound answer the products are still listed, but each is marked unavailable.
        products = [.. catalog.Select(data => Describe(data, isAvailable: isSound))];
        // The spread copies the list, so later purchases and confirmations do not alter what the
        // caller received.
        return new StoreStart(products, [.. unconfirmed]);
    }

    public async Task Purchase(string productId)
    {
        if (failures[EService.Store] == EServiceBehaviour.Off)
            await failures.Request(EService.Store);
        // A product can have one open transaction; buying it again is refused until Confirm has
        // removed the first.
        if (unconfirmed.Exists(transaction => transaction.ProductId == productId))
            throw new StoreException(PurchaseStatus.ExistingPurchasePending);
        if (!await AskPlayer(products.Find(product => product.Id == productId) ?? throw new StoreException(PurchaseStatus.ProductUnavailable)))
            throw new StoreException(PurchaseStatus.UserCancelled);

        // Read after the sheet has closed, so a setting changed while it was open counts. Both
        // failing cases throw before Pay and leave no transaction behind.
        EServiceBehaviour behaviour = failures[EService.Store];
        if (behaviour is EServiceBehaviour.Failing or EServiceBehaviour.Nonsense)
            throw new StoreException(behaviour == EServiceBehaviour.Failing ? FailureReason : (PurchaseStatus)(-1));

        // The transaction is on the disk before the wait and the event, so a crash in between
        // leaves it for the next Initialize to hand back. A slow delivery comes after 35 seconds,
        // 5 more than IAPManager's SilenceTimeout of 30.
        StoreTransaction paid = await Pay(productId);
        if (behaviour == EServiceBehaviour.Slow)
            await Wait(LateDelivery);
        failures.Notify(EService.Store, () => Delivered?.Invoke(paid));
    }

    public async Task Confirm(string transactionId)
    {
        await failures.Request(EService.Store);
        // An unknown or already confirmed id removes nothing and skips the write.
        if (unconfirmed.RemoveAll(transaction => transaction.Id == transactionId) > 0)
            await file.Write(unconfirmed);
    }

    private StoreProduct Describe(ProductData data, bool isAvailable)
    {
        // A price that cannot be parsed becomes 0, which also makes the product unavailable below.
        // A currency without a known symbol is shown by its code, so CHF stays "CHF" while USD
        // becomes "$".
        decimal price = decimal.TryParse(data.Price, Formats.Culture, out decimal listed) ? listed : 0;
        string currency = settings.DemoCurrency;
        return new StoreProduct
        {
            Id = data.Id,
            Type = data.Type,
            LocalizedPrice = price,
            IsoCurrencyCode = currency,
            LocalizedPriceString = $"{price.PriceShow()} {(CurrencyTools.TryGetCurrencySymbol(currency, out string? symbol) ? symbol : currency)}",
            LocalizedTitle = data.Id,
            IsAvailable = isAvailable && price > 0,
        };
    }

    private async Task<bool> AskPlayer(StoreProduct product)
    {
        // With no panel manager nobody can be asked, which counts as a refusal: Purchase then
        // throws UserCancelled.
        if (PanelManager.Instance == null)
            return false;

        UIDemoStorePanel sheet = PanelManager.Open<UIDemoStorePanel>(panel => panel.Show(product));
        // Waits for the sheet to close, not for a certain button, so closing it without accepting
        // is an answer too.
        await Until(() => !sheet.IsOpen);
        return sheet.IsAccepted;
    }

    private async Task<StoreTransaction> Pay(string productId)
    {
        StoreTransaction transaction = new($"demo-{Guid.NewGuid():N}", productId, Receipt: "demo", Charged: 0);
        // Added first because the file is written from the whole list. If the write fails, the
        // entry is taken out again; otherwise it would block the next purchase of this product as
        // pending.
        unconfirmed.Add(transaction);
        try
        {
            await file.Write(unconfirmed);
            return transaction;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            unconfirmed.Remove(transaction);
            throw new StoreException(PurchaseStatus.PurchasingUnavailable);
        }
    }
}
