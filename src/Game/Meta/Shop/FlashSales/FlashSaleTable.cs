using Game.Data;

namespace Game.Meta;

public sealed class FlashSaleTable : OfferTable<int, FlashSaleEntity>
{
    public FlashSaleEntity? Get(EFlashSale sale) => Rows.FirstOrDefault(row => row.Type == sale);

    protected override string? FindFault(FlashSaleEntity offer) =>
        Get(offer.Type) != null ? $"{offer.Type} has a row already"
        : offer.Rewards.Count > IPaidOffer.Slots ? $"there are only {IPaidOffer.Slots} slots for rewards"
        : offer is { Time: <= 0, Type.IsStarterPack: false } ? "Time must be positive"
        : null;

    protected internal override void Check(TableCheck check)
    {
        foreach (EFlashSale sale in Enum.GetValues<EFlashSale>().Where(sale => sale != EFlashSale.Hero && Get(sale) == null))
            check.Report(this, $"{sale} has no row");
    }
}
