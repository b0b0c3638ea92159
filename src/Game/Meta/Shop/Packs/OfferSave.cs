namespace Game.Meta;

/// <summary>The purchase records of one table of packs.</summary>
public sealed class OfferSave
{
    public List<OfferItemSave> Items { get; set; } = [];

    public OfferItemSave? GetItem(int id)
    {
        foreach (OfferItemSave item in Items)
        {
            if (item.Id == id)
                return item;
        }

        return null;
    }

    /// <summary>Appends a record for each id that has none. Records without a row are kept.</summary>
    internal void AddMissing(IEnumerable<int> ids)
    {
        Items.RemoveAll(static item => item == null);
        foreach (int id in ids.Where(id => GetItem(id) == null))
            Items.Add(new OfferItemSave { Id = id });
    }
}
