using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The shop screen with its shelf, its button at home, and the purchase of energy.</summary>
public sealed class ShopFeature : Feature
{
    private const int ButtonOrder = 10;

    public override void AddServices(Architecture services) => services.Register<ShopResourceService>();

    public override void Connect(Host host)
    {
        host.GetOrAdd<ShopTabs>().Add(new ShopTab(0, "Goods", "Shop/Goods", "icons/menu.shop", () => host.Create<UIShopGoodsPage>())
        {
            News = () => host.Create<ShopNotifyCondition>(),
        });
        host.Get<HomeButtons>().Add(EHomePlace.BottomLeft, ButtonOrder, () => host.Create<UIButtonShop>());
    }
}
