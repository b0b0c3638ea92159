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

        // The first is offered right now; remembering it would start it again at home although it was bought.
        foreach (ResourceData cost in missing)
            Queue(cost, isRemembered: cost != missing[0]);
        if (Host.Current.Get<HomeFeatures>().CheckShowFlashSale?.Invoke(missing[0]) != true)
            PanelManager.ShowNotice(LocalizeText.NoticeNotEnough() + missing[0].Resource.GetLocalize(), noticeType: ENotice.OnlyYes);
        return true;
    }

    /// <summary>Queues the sales for what is missing of a price without showing anything, for a price that is still to come.</summary>
    public static void QueueSales(params IEnumerable<ResourceData> price)
    {
        if (!Host.Current.Get<HomeFeatures>().IsLessonRunning())
            Array.ForEach(Missing(price), static cost => Queue(cost, isRemembered: true));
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

    /// <summary>The home queue is emptied on coming home, so in other scenes the sale is also noted in a scene memory.</summary>
    private static void Queue(ResourceData cost, bool isRemembered)
    {
        if (SaleOf(cost) is not { } sale)
            return;

        Host.Current.Get<HomeQueues>().EnQueue(sale);
        if (isRemembered && IHomeScreen.Current == null && Host.Current.Get<ShortTermMemoryService>().RetrieveMemory(out FlashSaleMemory? memory))
            memory.AddFlashSale(sale);
    }

    private static ResourceData[] Missing(IEnumerable<ResourceData> price) =>
    [
        .. price.GroupBy(static cost => cost.Resource, static (resource, costs) => new ResourceData(resource, costs.Sum(static cost => cost.Value)))
            .Where(static cost => !DataManager.Save.Resources.HasResource(cost)),
    ];
}
