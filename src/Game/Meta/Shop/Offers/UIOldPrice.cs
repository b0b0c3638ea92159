using Game.Core;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>The discount of a product above its struck-out former price. Hidden without a discount.</summary>
public sealed class UIOldPrice : Column
{
    private readonly IAPManager store = Host.Current.Get<IAPManager>();
    private readonly string product;
    private readonly int saleOff;
    private string? storePrice;
    private string text = "";

    public UIOldPrice(string product, int saleOff, float letterSize = 32)
    {
        (this.product, this.saleOff) = (product, saleOff);
        IsActive = saleOff is > 0 and < 100;
        Children =
        [
            new Label { Text = () => $"-{saleOff / 100f:0%}", Style = TextStyle.Title with { Size = letterSize * 1.7f, Color = Kit.Good, Turn = 5 } },
            new Label
            {
                Name = "OldPrice",
                Text = Text,
                Style = TextStyle.Button with { Size = letterSize, Color = Color.Hex("D5D9E8") },
                Children = [new Fill(Color.Hex("FF5D5D").WithAlpha(0.8f)) { Anchor = Anchor.MiddleBand, Height = 3, Margin = new Edges(-6, 0) }],
            },
        ];
    }

    /// <summary>Follows the price, which changes when the store answers.</summary>
    private Phrase Text()
    {
        if (store.GetPriceFormat(product) is var price && price != storePrice)
            (storePrice, text) = (price, $"{(store.GetPrice(product) * 100 / (100 - saleOff)).PriceShow()} {store.GetIsoCurrencyCode(product)}");
        return text;
    }
}
