using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>Presents the current pack of the starter chain, at most once a day.</summary>
public sealed class NotifyQueueCheckFlashSaleStarterPack(FlashSaleSaves sales) : NotifyQueueCheckOffer("CheckFlashSaleStarterPack", rest: 0.5f)
{
    protected override Panel? Open()
    {
        if (!sales.GetCurrentFlashSale(out EFlashSale pack) || sales.GetSave(pack)!.IsShowed)
            return null;

        sales.MarkShown(pack);
        return PanelManager.Open<UIFlashSaleStarterPackPanel>();
    }
}
