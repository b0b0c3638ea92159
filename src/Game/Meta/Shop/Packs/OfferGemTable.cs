using Game.Data;

namespace Game.Meta;

/// <summary>A pack without a product of its own is reported and left out.</summary>
public sealed class OfferGemTable : OfferPackTable<OfferGemEntity>
{
    internal override void Add(object row, TableReader reader)
    {
        string product = ((OfferGemEntity)row).ProductId;
        if (!reader.Tables.IapConfig.Has(product))
            throw new TableException($"{product} is not in IapConfig", nameof(OfferGemEntity.ProductId));
        if (Rows.Any(pack => pack.ProductId == product))
            throw new TableException($"{product} is the product of another pack", nameof(OfferGemEntity.ProductId));
        base.Add(row, reader);
    }
}
