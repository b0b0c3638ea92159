using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>The timed sales that answer a shortage, and the starter pack with its five followers.</summary>
public sealed class FlashSalesFeature : Feature
{
    private const int StarterButtonOrder = 0;
    private const int SaleButtonOrder = 30;
    private const int TabOrder = 10;

    public override void AddTables(DatabaseManager tables) => tables.Add<FlashSaleTable>();

    public override void AddSaves(DatasaveManager saves) => saves.Add<FlashSaleSaves>();

    public override void Connect(Host host)
    {
        FlashSaleSaves sales = host.Get<FlashSaleSaves>();
        FlashSaleTable table = host.Get<FlashSaleTable>();
        HomeFeatures home = host.Get<HomeFeatures>();
        home.StartFlashSale = sale => sales.ActiveSale(sale);
        home.CheckShowFlashSale = price => sales.CheckShowFlashSale(price);
        home.StarterPack = () => new NotifyQueueCheckFlashSaleStarterPack(sales);

        HomeButtons buttons = host.Get<HomeButtons>();
        buttons.Add(EHomePlace.Right, StarterButtonOrder, () => UIButtonStarterPack.Create(sales));
        foreach (FlashSaleEntity row in table.Rows)
        {
            host.Get<PurchaseGrants>().Add(row.ProductId, _ => sales.IsOpen(row.Type), _ => Grant(sales, row));
            if (!row.Type.IsStarterPack)
                buttons.Add(EHomePlace.Right, SaleButtonOrder, () => new UIButtonFlashSale(sales, row.Type));
        }

        host.GetOrAdd<ShopTabs>().Add(CreateTab(sales, table));
    }

    /// <summary>The tab appears with the first sale and stays until the shop is opened again.</summary>
    private static ShopTab CreateTab(FlashSaleSaves sales, FlashSaleTable table)
    {
        bool hadSale = false;
        return new ShopTab(TabOrder, "FlashSale", "FlashSale/Tab", "offer-icons/flash", CreatePage)
        {
            IsShown = () => hadSale |= sales.HasFlashSale,
            News = () => new FlashSaleNotifyCondition(sales),
        };

        UIFlashSalePage CreatePage()
        {
            hadSale = false;
            return new UIFlashSalePage(sales, table);
        }
    }

    private static List<LootParams> Grant(FlashSaleSaves sales, FlashSaleEntity row)
    {
        sales.ClaimFlashSale(row.Type);
        return Rewards.Grant(row.Rewards);
    }
}
