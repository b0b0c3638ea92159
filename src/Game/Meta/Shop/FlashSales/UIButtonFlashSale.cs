using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The home button of one flash sale, shown while that sale runs.</summary>
public sealed class UIButtonFlashSale : UIOfferButton, IFlashSaleButton
{
    public UIButtonFlashSale(FlashSaleSaves sales, EFlashSale sale)
    {
        string picture = sale.ButtonPicture;
        FlashSale = sale;
        Name = $"ButtonFlashSale{sale}";
        Frame = sale.Colour.ToString().ToLowerInvariant();
        Picture = () => picture;
        Title = $"FlashSale/Button_{sale}";
        End = () => sales.GetSave(sale)?.TimeEnd ?? default;
        IsShown = () => sales.IsOpen(sale);
        Clicked = () => PanelManager.Open<UIFlashSalePanel>(panel => panel.Show(sale));
    }

    public EFlashSale FlashSale { get; }
}
