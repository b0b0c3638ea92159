namespace Game.Data;

/// <summary>What a player who lacks a resource can buy on the spot.</summary>
public sealed class ShopResourceTable : DataTable<EResource, ShopResourceEntity>
{
    protected internal override void Check(TableCheck check)
    {
        foreach (ShopResourceEntity offer in Rows)
            check.Require(offer, offer.Cost != null, "costs no resource");
    }
}

public sealed class ShopResourceEntity
{
    public EResource Resource { get; init; }

    [Within(1)]
    public int Value { get; init; }

    [Column("Cost")]
    public LootParams? Price { get; init; }

    /// <summary>What one purchase gives.</summary>
    public ResourceData Buy => new(Resource, Value);

    /// <summary>The price; null when it is not a resource.</summary>
    public ResourceData? Cost => (Price?.Data as ResourceData)?.Clone();
}
