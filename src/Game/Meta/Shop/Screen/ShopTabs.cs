namespace Game.Meta;

/// <summary>What other features add to the shop screen. They do so in <c>Connect</c>, through <c>host.GetOrAdd</c>.</summary>
public sealed class ShopTabs
{
    private readonly List<ShopTab> tabs = [];

    public IEnumerable<ShopTab> All => tabs.OrderBy(static tab => tab.Order);

    /// <summary>Creates the first item of the shelf, which is <see cref="UIShopGoodsPage.ShelfHeight"/> high and has a width of its own.</summary>
    public Func<Widget>? ShelfPoster { get; set; }

    public void Add(ShopTab tab) => tabs.Add(tab);
}
