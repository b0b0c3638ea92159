using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The shop's first tab: one shelf that scrolls sideways.</summary>
public sealed class UIShopGoodsPage : UIContentTab
{
    public const float ShelfHeight = 720;

    private const float SectionGap = 44;

    private readonly ScrollView shelf;
    private readonly UIShopOffer gems;
    private readonly UIShopOffer gold;

    public UIShopGoodsPage(Host host, ShopTabs tabs)
    {
        Chests = host.Create<UIShopChest>();
        gems = host.Create<UIShopOfferGem>();
        gold = host.Create<UIShopOfferGold>();
        Row sections = new() { Spacing = SectionGap, Padding = new Edges(SectionGap, 0, SectionGap, 0), Children = [Chests, gems, gold] };
        if (tabs.ShelfPoster != null)
            sections.Add(tabs.ShelfPoster(), index: 0);
        shelf = Add(new ScrollView { Name = "Shelf", Anchor = Anchor.Fill, IsHorizontal = true, IsVertical = false, Content = sections });
    }

    public UIShopChest Chests { get; }

    /// <summary>Brings the section that sells a resource into the middle.</summary>
    public void ScrollTo(EResource wanted) => ScrollTo(wanted switch
    {
        EResource.Gem => gems,
        EResource.Gold => gold,
        _ => Chests,
    });

    public void ScrollTo(Widget item) => shelf.FocusOnItem(item);
}
