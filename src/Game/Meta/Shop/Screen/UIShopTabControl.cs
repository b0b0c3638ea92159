using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>The shop's tabs as signs on the counter, and their pages on the wall above it.</summary>
internal sealed class UIShopTabControl : UITabControl
{
    public UIShopTabControl(IEnumerable<ShopTab> tabs)
        : base(Wall(), Counter(), pageMargin: 0) => Tabs = [.. tabs.Select(static tab => (Sign(tab), tab.CreatePage()))];

    /// <summary>Selects the first tab when the selected one disappears.</summary>
    protected override void OnUpdate(float delta)
    {
        for (int i = 1; i < Buttons.Count; i++)
        {
            if (Buttons[i].IsSelected && Buttons[i].IsShown?.Invoke() == false)
                SetTab(0);
        }
    }

    private static Widget Wall() => new()
    {
        Anchor = Anchor.Fill,
        Margin = new Edges(0, UIShopStall.AwningHeight, 0, UIShopStall.CounterHeight),
        Components = [new UITweenFadeMove { Offset = new Vector2(120, 0) }],
    };

    private static Row Counter() => new()
    {
        Anchor = Anchor.Bottom,
        Spacing = Kit.Gap,
        Margin = new Edges(Kit.EdgeMargin, 0, Kit.EdgeMargin, 14),
        Components = [new UITweenFadeMove { Offset = new Vector2(0, -140) }],
    };

    private static UIButtonTab Sign(ShopTab tab)
    {
        UIButtonTab sign = new()
        {
            Name = $"Tab{tab.Name}",
            Key = tab.Title,
            IsShown = tab.IsShown,
            Icon = () => tab.Icon,
            IconSize = 76,
            Size = new Vector2(330, 100),
            Padding = new Edges(20, 6, 24, 14),
            TextStyle = TextStyle.Button,
            OnSpr = "shop/sign.on",
            OffSpr = "shop/sign.off",
        };
        if (tab.News != null)
        {
            sign.Add(tab.News());
            sign.Add(new UIBadge());
        }

        return sign;
    }
}
