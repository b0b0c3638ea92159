using Game.UI;

namespace Game.Meta;

/// <summary>The home button of the shop. Its red dot shows when any tab has one.</summary>
public sealed class UIButtonShop : UIMenuButton
{
    public UIButtonShop(ShopTabs tabs)
    {
        Name = HomeButtons.ShopButtonName;
        Picture = static () => "icons/menu.shop";
        Title = "Common/Shop";
        foreach (ShopTab tab in tabs.All.Where(static tab => tab.News != null))
            Add(tab.News!());
        Add(new UIBadge());
    }

    protected override void Action()
    {
        Logger.Log("Show Shop Game");
        if (FindAbove<Panel>() is { } home)
            home.Run(home.LeaveFor<UIShopPanel>());
        base.Action();
    }
}
