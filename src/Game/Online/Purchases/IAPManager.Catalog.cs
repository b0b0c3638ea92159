using Game.Core;
using Game.Data;

namespace Game.Online;

/// <summary>The catalogue, the start of the store, and prices.</summary>
public sealed partial class IAPManager
{
    private readonly Dictionary<string, IAPPackage> packages = [];
    private readonly Dictionary<string, string> priceTexts = [];
    private bool isStarting;

    public bool IsInitialized => purchaser.IsInitialized;

    /// <summary>Adds products to the catalogue and starts the store. Without new products a running store is left alone.</summary>
    public void Init(IEnumerable<IAPPackage> catalog)
    {
        int added = catalog.Count(package => packages.TryAdd(package.Id, package));
        if (added > 0 || !(IsInitialized || isStarting))
            StartStore();
    }

    public IProduct? GetProduct(string id) => purchaser.Products.FirstOrDefault(product => product.Id == id);

    /// <summary>The store's price; until the store has answered, the table's. 0 for an unknown product.</summary>
    public decimal GetPrice(string productId) =>
        IsInitialized ? GetProduct(productId)?.LocalizedPrice ?? 0 : (decimal)(FindPackage(productId)?.Price ?? 0);

    /// <summary>The symbol of the product's currency, or its code when no symbol is known. The table's prices are in dollars.</summary>
    public string GetIsoCurrencyCode(string productId) => GetProduct(productId)?.IsoCurrencyCode is { } code
        ? CurrencyTools.TryGetCurrencySymbol(code, out string? symbol) ? symbol : code
        : "$";

    /// <summary>Such as "4.99 $". It can be read in every frame.</summary>
    public string GetPriceFormat(string productId)
    {
        if (!priceTexts.TryGetValue(productId, out string? text))
            priceTexts[productId] = text = $"{GetPrice(productId).PriceShow()} {GetIsoCurrencyCode(productId)}";
        return text;
    }

    private IAPPackage? FindPackage(string productId) => packages.GetValueOrDefault(productId);

    private void StartStore()
    {
        isStarting = true;
        purchaser.InitializePurchasing(
            [.. packages.Values.Where(static package => Enum.IsDefined(package.Type)).Select(static package => new ProductData(package.Id, package.Type, package.Price.ToString(Formats.Culture)))]);
    }

    private void OnPurchaseInitialized(PurchaseInitialize answer)
    {
        isStarting = false;
        priceTexts.Clear();
        GrantHeldDeliveries();
    }
}
