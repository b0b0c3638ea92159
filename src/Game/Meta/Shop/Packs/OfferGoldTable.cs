using Game.Data;

namespace Game.Meta;

public sealed class OfferGoldTable : DataTable<int, OfferGoldEntity>
{
    protected override int KeyOf(OfferGoldEntity entry) => entry.Id;

    protected internal override void Check(TableCheck check) => check.RequirePacks(Rows);
}
