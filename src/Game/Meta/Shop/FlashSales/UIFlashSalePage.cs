using Game.UI;

namespace Game.Meta;

/// <summary>The shop's page with a card for each running flash sale.</summary>
public sealed class UIFlashSalePage : UIContentTab
{
    private readonly FlashSaleSaves sales;
    private readonly Row cards;

    public UIFlashSalePage(FlashSaleSaves sales, FlashSaleTable table)
    {
        this.sales = sales;
        cards = new Row
        {
            Spacing = 36,
            Padding = new Edges(40, 0),
            Spread = Align.Center,
            Children = [.. table.Rows.Where(static row => !row.Type.IsStarterPack).Select(row => new UIShopFlashSaleItem(sales, row))],
        };
        Children =
        [
            new ScrollView { Anchor = Anchor.Fill, IsHorizontal = true, IsVertical = false, Content = cards },
            new Stack { IsShown = () => !sales.HasFlashSale, Children = [new UIEmptyState("offer-icons/flash", "FlashSale/Empty")] },
        ];
    }

    public override void Show()
    {
        base.Show();
        sales.ClearNews();
    }

    /// <summary>Cards that do not fill the page stand in its middle.</summary>
    protected override void OnResized() => cards.MinWidth = Size.X;
}
