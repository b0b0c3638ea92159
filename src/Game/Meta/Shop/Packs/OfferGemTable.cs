using Game.Data;

namespace Game.Meta;

public sealed class OfferGemTable : OfferTable<int, OfferGemEntity>
{
    protected override int KeyOf(OfferGemEntity entry) => entry.Id;

    protected internal override void Check(TableCheck check) => check.RequirePacks(Rows);
}
