using System.Numerics;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>The shop's card of one flash sale, shown while that sale runs.</summary>
internal sealed class UIShopFlashSaleItem : Widget
{
    public UIShopFlashSaleItem(FlashSaleSaves sales, FlashSaleEntity row)
    {
        EFlashSale sale = row.Type;
        Name = $"FlashSale{sale}";
        Size = new Vector2(500, 690);
        IsShown = () => sales.IsOpen(sale);
        Children =
        [
            new UICardFrame(() => sale.Colour),
            new Image(Kit.Rays) { Size = new Vector2(440), At = new Vector2(0, 110), Alpha = 0.6f, Components = [new Spinner { DegreesPerSecond = 14 }] },
            new Image(sale.Picture) { Size = new Vector2(332, 310), At = new Vector2(0, 112), Components = [new UIHover { Distance = 5 }] },
            new Label { Key = sale.TitleKey, Style = TextStyle.Title, MaxWidth = 440, Anchor = Anchor.Top, At = new Vector2(0, -28) },
            new UIValueStar($"{100 / (100 - row.SaleOff)}X", 132) { At = new Vector2(190, 190) },
            new Column
            {
                Anchor = Anchor.Bottom,
                At = new Vector2(0, 40),
                Spacing = 10,
                Children =
                [
                    UIOfferRewards.InRow(row.Rewards, width: 112, sale.Colour),
                    new UICountdown { End = () => sales.GetSave(sale)?.TimeEnd ?? default },
                    new Row
                    {
                        Spacing = 50,
                        Children = [new UIOldPrice(row.ProductId, row.SaleOff, letterSize: 24), new UIBuyButton { Product = () => row.ProductId, Width = 240 }],
                    },
                ],
            },
        ];
    }
}
