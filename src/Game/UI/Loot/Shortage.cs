using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>
/// Responds when the player cannot pay a price: offers a matching sale if there is one, otherwise shows a notice.
/// </summary>
public static class Shortage
{
    /// <summary>
    /// Call it after a refused payment. Queues a sale for each missing resource and tells the player about the
    /// first.
    /// </summary>
    /// <returns>False when nothing of the price is missing. Nothing is shown then.</returns>
    public static bool Answer(params IEnumerable<ResourceData> price)
    {
        ResourceData[] missing = Missing(price);
        if (missing.Length == 0)
            return false;

        // The first sale is shown now. Storing it too would show it again on the home screen, even if it was bought.
        foreach (ResourceData cost in missing)
            Queue(cost, isRemembered: cost != missing[0]);
        if (Host.Current.Get<HomeFeatures>().CheckShowFlashSale?.Invoke(missing[0]) != true)
            PanelManager.ShowNotice(LocalizeText.NoticeNotEnough() + missing[0].Resource.GetLocalize(), noticeType: ENotice.OnlyYes);
        return true;
    }

    /// <summary>Queues sales for the missing part of an upcoming price, without showing anything.</summary>
    public static void QueueSales(params IEnumerable<ResourceData> price)
    {
        if (!Host.Current.Get<HomeFeatures>().IsLessonRunning())
            Array.ForEach(Missing(price), static cost => Queue(cost, isRemembered: true));
    }

    /// <summary>The sale for a shortage of this resource, if any.</summary>
    public static EFlashSale? SaleOf(ResourceData cost) => cost.Resource switch
    {
        EResource.Gold => EFlashSale.Gold,
        EResource.Gem => EFlashSale.Gem,
        EResource.SilverKey => EFlashSale.SilverKey,
        EResource.GoldenKey => EFlashSale.GoldenKey,
        EResource.HeroKey => EFlashSale.HeroKey,
        _ => cost.IsEquipmentFragment ? EFlashSale.Scroll : null,
    };

    /// <summary>The home screen clears its queue on return, so other scenes also store the sale as a scene memory.</summary>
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
