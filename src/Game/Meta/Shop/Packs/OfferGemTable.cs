using Game.Data;

namespace Game.Meta;

/// <summary>A pack without a product of its own is reported and left out.</summary>
public sealed class OfferGemTable : OfferPackTable<OfferGemEntity>
{
    internal override void Add(object row, TableReader reader)
    {
        if (reader.Tables.IapConfig.Reserve(((OfferGemEntity)row).ProductId) is { } problem)
            throw new TableException(problem, nameof(OfferGemEntity.ProductId));
        base.Add(row, reader);
    }
}
