namespace Game.Data;

/// <summary>All products that the store sells.</summary>
public sealed class IapConfigTable : DataTable<string, IAPPackage>
{
    private readonly HashSet<string> reserved = [];

    public IAPPackage? FindPackage(string product) => Get(product);

    public override void Clear()
    {
        base.Clear();
        reserved.Clear();
    }

    /// <summary>Gives a product to the offer that is being read. Returns why it cannot have it, or null.</summary>
    internal string? Reserve(string product) =>
        !Has(product) ? $"the product \"{product}\" is not in {Files[0]}" : !reserved.Add(product) ? $"the product {product} is used twice" : null;

    protected internal override void Check(TableCheck check)
    {
        foreach (IAPPackage package in Rows)
            check.Require(package, package.Price > 0, "a price has to be above 0");
    }
}

/// <summary>One product; the price in dollars is shown until the store has named its own.</summary>
public sealed record IAPPackage(
    [property: Column("Product"), Needs(ContentKind.Text, "Product/{0}")] string Id,
    [property: Column("PurchaseType")] PurchaseType Type,
    [property: Within(0.01)] float Price);
