using Game.Data;

namespace Game.Meta;

/// <summary>The packs of one resource, in the order of their cards.</summary>
public abstract class OfferPackTable<TPack> : DataTable<int, TPack>
    where TPack : OfferBaseEntity
{
    protected override int KeyOf(TPack entry) => entry.Id;

    protected internal override void Check(TableCheck check)
    {
        check.RequireRun(Rows, static pack => pack.Id, first: 0);
        foreach (TPack pack in Rows)
            check.RequireContent(pack, nameof(pack.Id), ContentKind.Sprite, pack.Picture);
    }
}
