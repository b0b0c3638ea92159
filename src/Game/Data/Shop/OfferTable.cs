namespace Game.Data;

/// <summary>
/// A table of paid offers. A row that could not be sold correctly is left out while the table is read: the player gets one
/// log line and the other offers, and the content check names the row.
/// </summary>
public abstract class OfferTable<TKey, TOffer> : DataTable<TKey, TOffer, TOffer>
    where TKey : notnull
    where TOffer : IPaidOffer
{
    /// <summary>What is wrong with a row apart from its product and discount; null for a good row.</summary>
    protected virtual string? FindFault(TOffer offer) => null;

    protected sealed override void Add(TOffer row, TableReader reader)
    {
        string? fault = row.SaleOff is < 0 or > 99 ? "SaleOff must lie between 0 and 99" : FindFault(row);
        if ((fault ?? reader.Tables.IapConfig.Reserve(row.ProductId)) is { } problem)
            throw new TableException(problem);

        Add(KeyOf(row), row);
    }
}
