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
            if (SaleOf(cost) is { } sale)
                Host.Current.Get<HomeQueues>().EnQueue(sale);
        }
    }

    private static ResourceData[] Missing(IEnumerable<ResourceData> price) =>
    [
        .. price.GroupBy(static cost => cost.Resource, static (resource, costs) => new ResourceData(resource, costs.Sum(static cost => cost.Value)))
            .Where(static cost => !DataManager.Save.Resources.HasResource(cost)),
    ];

    private static EFlashSale? SaleOf(ResourceData cost) => cost switch
    {
        { Resource: EResource.Gold } => EFlashSale.Gold,
        { Resource: EResource.Gem } => EFlashSale.Gem,
        { IsEquipmentFragment: true } => EFlashSale.Scroll,
        _ => null,
    };
}
