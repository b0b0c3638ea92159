namespace Game.Data;

/// <summary>All products that the store sells.</summary>
public sealed class IapConfigTable : DataTable<string, IAPPackage>
{
    public IAPPackage? FindPackage(string product) => Get(product);
}

/// <summary>One product; the price in dollars is shown until the store has named its own.</summary>
public sealed record IAPPackage(
    [property: Column("Product")] string Id,
    [property: Column("PurchaseType")] PurchaseType Type,
    float Price);
