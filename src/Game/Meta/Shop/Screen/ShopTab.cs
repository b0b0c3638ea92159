using Game.Core;
using Game.UI;

namespace Game.Meta;

/// <summary>One tab of the shop. Its page is about 1920 x 760 and lies directly on the stall's back wall.</summary>
/// <param name="Order">Low numbers come first; the goods are 0.</param>
/// <param name="Name">The tab's button is named "Tab" followed by this.</param>
/// <param name="Title">A text key.</param>
/// <param name="Icon">A sprite name.</param>
/// <param name="CreatePage">Called each time the shop opens.</param>
public sealed record ShopTab(int Order, string Name, string Title, string Icon, Func<UIContentTab> CreatePage)
{
    /// <summary>Read every frame; null means always.</summary>
    public Func<bool>? IsShown { get; init; }

    /// <summary>Creates the condition of the tab's red dot, which also lights the shop button at home.</summary>
    public Func<NotifyCondition>? News { get; init; }
}
