using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>The poster of a running flash sale. It closes when the sale ends or is bought.</summary>
public sealed class UIFlashSalePanel(FlashSaleSaves sales, FlashSaleTable table, ResourcesSave wallet) : UIOfferPanel("FlashSale/Title")
{
    private EFlashSale saleType;

    /// <param name="sale">It is started unless it runs.</param>
    /// <param name="price">The price that the player could not pay, if that is why the sale is shown.</param>
    public void Show(EFlashSale sale, ResourceData? price = null)
    {
        FlashSaleEntity row = table.Get(sale) ?? throw new ArgumentException($"{sale} has no row", nameof(sale));
        saleType = sale;
        sales.ActiveSale(sale);
        sales.MarkShown(sale);
        Poster.Show(new Offer
        {
            Product = row.ProductId,
            Picture = UIOfferPoster.Drawing(sale.Picture),
            Colour = sale.Colour,
            Lead = price == null ? LocalizeText.GetLocalize($"FlashSale/Short_{sale}") : Missing(price),
            Heading = LocalizeText.GetLocalize(sale.TitleKey),
            Description = LocalizeText.GetLocalize($"FlashSale/Description_{sale}"),
            Rewards = row.Rewards,
            XValue = row.XValue,
            SaleOff = row.SaleOff,
            End = () => sales.GetSave(sale)?.TimeEnd ?? default,
            Bought = _ => Close(),
        });
        Show();
    }

    public override void OnUpdate()
    {
        if (!sales.IsOpen(saleType))
            Close();
    }

    private string Missing(ResourceData price) =>
        LocalizeText.GetLocalize("FlashSale/Missing", Math.Ceiling(price.Value - wallet.GetResource(price.Resource)).TruncateValue(), price.Resource.GetLocalize());
}
