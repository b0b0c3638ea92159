using Game.Data;

namespace Game.Meta;

public sealed class BundleLimitedOfferTable : OfferTable<int, BundleLimitedOfferEntity>
{
    /// <summary>The slots that have a bundle, the most needed first.</summary>
    public static readonly IReadOnlyList<EEquipment> SlotsByNeed = [EEquipment.Drone, EEquipment.Necklace, EEquipment.Armor, EEquipment.Helmet, EEquipment.Boot];

    public override IReadOnlyList<string> Files => ["LimitedOffer"];

    public BundleLimitedOfferEntity? Get(EEquipment slot) => Rows.FirstOrDefault(row => row.Tag == slot);

    protected override string? FindFault(BundleLimitedOfferEntity offer) =>
        offer.Box == null ? "the second reward must be an equipment box"
        : offer.Rewards.Count > IPaidOffer.Slots ? $"there are only {IPaidOffer.Slots} slots for rewards"
        : null;

    protected internal override void Check(TableCheck check)
    {
        check.RequireRun(Rows, static row => row.Id, first: 0);
        foreach (EEquipment slot in SlotsByNeed.Where(slot => Get(slot) == null))
            check.Report(this, $"{slot} has no row");
    }
}
