using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>Answers every price that the player cannot pay: with an offer of the shop if it has one, otherwise with a notice.</summary>
public static class Shortage
{
    /// <summary>Call it when a payment was refused. Queues a sale for each missing resource and tells the player about the first.</summary>
    /// <returns>False when nothing of the price is missing; nothing is shown then.</returns>
    public static bool Answer(params IEnumerable<ResourceData> price)
    {
        ResourceData[] missing = Missing(price);
        if (missing.Length == 0)
            return false;

        QueueSales(missing);
        if (Host.Current.Get<HomeFeatures>().CheckShowFlashSale?.Invoke(missing[0]) != true)
            PanelManager.ShowNotice(LocalizeText.NoticeNotEnough() + missing[0].Resource.GetLocalize(), noticeType: ENotice.OnlyYes);
        return true;
    }

    /// <summary>Queues the sales for what is missing of a price without showing anything, for a price that is still to come.</summary>
    public static void QueueSales(params IEnumerable<ResourceData> price)
    {
        foreach (ResourceData cost in Missing(price))
        {
            if (SaleOf(cost) is not { } sale)
                continue;

            Host.Current.Get<HomeQueues>().EnQueue(sale);
            // The queue is emptied on coming home, so other scenes also leave a note.
            if (IHomeScreen.Current == null && Host.Current.Get<ShortTermMemoryService>().RetrieveMemory(out FlashSaleMemory? memory))
                memory.AddFlashSale(sale);
        }
    }

    /// <summary>The sale that helps with a shortage of this resource, if any.</summary>
    public static EFlashSale? SaleOf(ResourceData cost) => cost.Resource switch
    {
        EResource.Gold => EFlashSale.Gold,
        EResource.Gem => EFlashSale.Gem,
        EResource.SilverKey => EFlashSale.SilverKey,
        EResource.GoldenKey => EFlashSale.GoldenKey,
        EResource.HeroKey => EFlashSale.HeroKey,
        _ => cost.IsEquipmentFragment ? EFlashSale.Scroll : null,
    };

    private static ResourceData[] Missing(IEnumerable<ResourceData> price) =>
    [
        .. price.GroupBy(static cost => cost.Resource, static (resource, costs) => new ResourceData(resource, costs.Sum(static cost => cost.Value)))
            .Where(static cost => !DataManager.Save.Resources.HasResource(cost)),
    ];
}
