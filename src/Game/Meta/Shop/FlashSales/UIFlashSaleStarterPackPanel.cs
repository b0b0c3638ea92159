using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The poster of a pack of the starter chain. When it is closed unbought, its icon flies to the home button.</summary>
public sealed class UIFlashSaleStarterPackPanel(FlashSaleSaves sales, FlashSaleTable table) : UIOfferPanel("FlashSale/StarterTitle")
{
    private const float Flight = 0.6f;

    private EFlashSale pack;

    /// <summary>Shows the first pack that is not bought.</summary>
    public override void Show()
    {
        sales.GetCurrentFlashSale(out EFlashSale current);
        Show(current);
    }

    public void Show(EFlashSale pack)
    {
        FlashSaleEntity row = table.Get(pack) ?? throw new ArgumentException($"{pack} has no row", nameof(pack));
        this.pack = pack;
        Poster.Show(new Offer
        {
            Product = row.ProductId,
            Picture = UIOfferPoster.Drawing(pack.Picture),
            Colour = pack.Colour,
            Heading = LocalizeText.GetLocalize(pack.TitleKey),
            Description = LocalizeText.GetLocalize($"FlashSale/Description_{pack}"),
            Rewards = row.Rewards,
            Bought = _ => Close(),
        });
        base.Show();
    }

    /// <summary>A purchase that was pending may be delivered while the panel is still open.</summary>
    public override void OnUpdate()
    {
        if (!sales.IsOpen(pack))
            Close();
    }

    public override void Close()
    {
        if (IsOpen && sales.IsOpen(pack) && IHomeScreen.Current?.FindFSButton(EFlashSale.StarterPack) is { IsActive: true } button)
            PanelManager.Instance?.Run(FlyTo(button, from: ToScreen(Area.Centre)));
        base.Close();
    }

    private async Task FlyTo(Widget button, Vector2 from)
    {
        button.Alpha = 0;
        try
        {
            await UIHelper.FloatIcon(Sprites.Get(pack.ButtonPicture), from, button, Flight * 2, scale: 1.4f);
        }
        finally
        {
            button.Alpha = 1;
        }
    }
}
