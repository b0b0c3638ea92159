using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>One tab of skin cards for each rarity.</summary>
internal sealed class UIHeroSkinShopView : UITabControl
{
    public UIHeroSkinShopView(HeroSkinTable table, Func<HeroSkinEntity, Widget> card) => Tabs =
    [
        .. HeroSkinTable.TabRarities.Select(rarity => (
            new UIButtonTab { Name = $"Tab{rarity}", Key = $"Common/{rarity}", Icon = () => ResourcesLoader.GetSprite(AtlasName.Affix, rarity)?.Name, IconSize = 40, Width = 308 },
            Page(table.Get(rarity).Select(card)))),
    ];

    /// <summary>Opens the tab of the worn skin, or the first.</summary>
    public void SetupFirstTime(HeroSkinEntity? worn) => SetTab(Math.Max(0, HeroSkinTable.TabRarities.ToList().FindIndex(rarity => rarity == worn?.Rarity)));

    private static UIContentTab Page(IEnumerable<Widget> skins)
    {
        Widget[] cards = [.. skins];
        return new UIContentTab
        {
            Components = [new UIAnimationScaleChild { Children = cards }],
            Children =
            [
                new ScrollView
                {
                    Anchor = Anchor.Fill,
                    IsHorizontal = true,
                    IsVertical = false,
                    Content = new Row { Spacing = 24, Padding = new Edges(18, 30), Children = cards },
                },
            ],
        };
    }
}
