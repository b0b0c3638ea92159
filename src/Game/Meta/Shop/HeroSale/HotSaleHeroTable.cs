using Game.Data;

namespace Game.Meta;

public sealed class HotSaleHeroTable : OfferTable<int, HotSaleHeroEntity>
{
    public HotSaleHeroEntity? GetSaleHero(EHero hero) => Rows.FirstOrDefault(row => row.Hero == hero);

    protected override string? FindFault(HotSaleHeroEntity offer) =>
        GetSaleHero(offer.Hero) != null ? $"{offer.Hero} has a row already"
        : offer.Rewards.Exists(static reward => reward.Data is HeroData) ? "Reward holds only the extras, not the hero"
        : offer.Rewards.Count >= IPaidOffer.Slots ? $"there are only {IPaidOffer.Slots - 1} slots for rewards"
        : offer.Seconds <= 0 ? "Time must be positive"
        : null;

    protected internal override void Check(TableCheck check)
    {
        foreach (HeroEntity hero in check.Tables.Hero.Rows.Where(hero => hero.TypeHero != EHero.NormalHero && GetSaleHero(hero.TypeHero) == null))
            check.Report(this, $"{hero.TypeHero} has no row");
    }
}
