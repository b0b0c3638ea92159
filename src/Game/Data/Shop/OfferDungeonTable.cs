namespace Game.Data;

public sealed class OfferDungeonTable : DataTable<int, OfferDungeonEntity>
{
    protected internal override void Link(TableReader reader)
    {
        foreach (OfferDungeonEntity offer in Rows)
            offer.PackageProduct = reader.Tables.IapConfig.FindPackage(offer.ProductId);
    }
}

/// <summary>What the shop offers for one dungeon.</summary>
public sealed class OfferDungeonEntity
{
    public int Id { get; init; }

    [RefersTo<DungeonTable>]
    public int DungeonId { get; init; }

    [RefersTo<IapConfigTable>]
    public string ProductId { get; init; } = "";

    /// <summary>The discount that is shown.</summary>
    public int SaleOff { get; init; }

    /// <summary>How many times its price it is said to be worth.</summary>
    public int XValue { get; init; }

    public string FrameColor { get; init; } = "";
    public List<LootParams> Rewards { get; init; } = [];

    public IAPPackage? PackageProduct { get; internal set; }
}
