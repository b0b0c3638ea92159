using System.Numerics;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>The shop: a market stall with the tabs of <see cref="ShopTabs"/> on its counter.</summary>
public sealed class UIShopPanel : Panel
{
    private readonly UIShopTabControl tabs;

    public UIShopPanel(ShopTabs shopTabs)
    {
        tabs = new UIShopTabControl(shopTabs.All);
        Add(new CloudSaveCheckPoint());
        Add(new UIShopStall(), index: 0);
        Content = new Overlay
        {
            Children = [tabs, new UIScreenBar(EResource.SilverKey, EResource.GoldenKey, EResource.HeroKey, EResource.Gold, EResource.Gem)],
        };
    }

    public override void Show()
    {
        base.Show();
        ChestLesson.Begin(this, tabs.GetContentTab<UIShopGoodsPage>(out _)!);
    }

    /// <summary>Selects the tab whose page has this class. Null when the shop does not show it.</summary>
    public T? Select<T>()
        where T : UIContentTab
    {
        T? page = tabs.GetContentTab<T>(out UIButtonTab? button);
        if (page != null)
            tabs.SetTab(button!, page);
        return page;
    }

    /// <summary>Opens the shop with the shelf scrolled to what sells gems or gold, or to the chests for anything else.</summary>
    public void Show(EResource wanted)
    {
        Show();
        Select<UIShopGoodsPage>()?.ScrollTo(wanted);
    }
}
