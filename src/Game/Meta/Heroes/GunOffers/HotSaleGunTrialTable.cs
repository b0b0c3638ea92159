using Game.Data;

namespace Game.Meta;

/// <summary>The terms of gun offers, one row for each rarity from Epic on.</summary>
public sealed class HotSaleGunTrialTable : DataTable<ERarity, HotSaleGunTrialEntity>
{
    public override IReadOnlyList<string> Files => ["HotSaleTrialGun"];

    protected override ERarity KeyOf(HotSaleGunTrialEntity entry) => entry.Rarity;

    protected internal override void Check(TableCheck check)
    {
        foreach (HotSaleGunTrialEntity offer in Rows)
        {
            check.Require(offer, offer.Rewards.Count >= 2, "an offer needs two rewards");
            check.Require(offer, offer.SaleOff is >= 0 and <= 99, "SaleOff must lie between 0 and 99");
            check.Require(offer, offer.Seconds > 0, "Time must be positive");
            check.Require(offer, Rows.Count(other => other.ProductId == offer.ProductId) == 1, "each rarity needs a product of its own");
        }

        foreach (ERarity rarity in Enum.GetValues<ERarity>().Where(rarity => rarity >= ERarity.Epic && !Has(rarity)))
            check.Report(this, $"{rarity} has no row");
    }
}
