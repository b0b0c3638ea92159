using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The home button of the starter chain. It shows and opens the first pack that is not bought.</summary>
public sealed class UIButtonStarterPack : UIOfferButton, IFlashSaleButton
{
    private readonly FlashSaleSaves sales;
    private EFlashSale? shown;

    private UIButtonStarterPack(FlashSaleSaves sales)
    {
        this.sales = sales;
        Frame = "legendary";
    }

    public EFlashSale FlashSale => EFlashSale.StarterPack;

    public static UIButtonFeature Create(FlashSaleSaves sales) => new(EFeature.StarterPack, new UIButtonStarterPack(sales))
    {
        IsShowOverride = false,
        Components = [new StarterPackUnlockable(sales, DataManager.Save.ButtonFeature)],
        Open = static home => home.LeaveFor<UIFlashSaleStarterPackPanel>(),
    };

    protected override void OnRefresh()
    {
        base.OnRefresh();
        if (sales.GetCurrentFlashSale(out EFlashSale pack) && pack != shown)
            ShowPack(pack);
    }

    private void ShowPack(EFlashSale pack)
    {
        string picture = pack.ButtonPicture;
        shown = pack;
        Picture = () => picture;
        Title = $"FlashSale/Button_{pack}";
    }
}
