using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The shop screen with its shelf, and its button at home.</summary>
public sealed class ShopFeature : Feature
{
    private const int ButtonOrder = 10;

    public override void Connect(Host host)
    {
        host.GetOrAdd<ShopTabs>().Add(new ShopTab(0, "Goods", "Shop/Goods", "icons/menu.shop", () => host.Create<UIShopGoodsPage>()));
        host.Get<HomeButtons>().Add(EHomePlace.BottomLeft, ButtonOrder, () => host.Create<UIButtonShop>());
    }
}
