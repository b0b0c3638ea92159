using Game.Data;

namespace Game.Meta;

/// <summary>The terms of gun offers, one row for each rarity from Epic on.</summary>
public sealed class HotSaleGunTrialTable : OfferTable<ERarity, HotSaleGunTrialEntity>
{
    public override IReadOnlyList<string> Files => ["HotSaleTrialGun"];

    protected override ERarity KeyOf(HotSaleGunTrialEntity entry) => entry.Rarity;

    protected override string? FindFault(HotSaleGunTrialEntity offer) =>
        offer.Rewards.Count < 2 ? "an offer needs two rewards" : offer.Seconds <= 0 ? "Time must be positive" : null;

    protected internal override void Check(TableCheck check)
    {
        foreach (ERarity rarity in Enum.GetValues<ERarity>().Where(rarity => rarity >= ERarity.Epic && !Has(rarity)))
            check.Report(this, $"{rarity} has no row");
    }
}
