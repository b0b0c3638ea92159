using System.Numerics;
using Game.Data;

namespace Game.UI;

/// <summary>The top bar of a full screen, with a back button at the left and the player's currencies at the right.</summary>
public sealed class UIScreenBar : Widget
{
    /// <summary>The height of the bar.</summary>
    public const float Room = 124;

    public UIScreenBar(params EResource[] currencies)
    {
        Anchor = Anchor.TopEdge;
        Height = Room;
        Add(new UITweenFadeMove { Offset = new Vector2(0, 160) });
        Children =
        [
            new UIBaseButton
            {
                Name = "ButtonBack",
                Look = ButtonLook.Violet,
                Anchor = Anchor.TopLeft,
                Margin = new Edges(32, 26, 0, 0),
                Padding = new Edges(0, 4, 0, 16),
                Icon = static () => "gear/back",
                IconSize = 64,
                IsAside = true,
                Clicked = () => FindAbove<Panel>()?.OnBack(),
            },
            new Row
            {
                Anchor = Anchor.TopRight,
                Margin = new Edges(0, 34, 40, 0),
                Spacing = 60,
                Children = [.. currencies.Select(static currency => new UIResourcePanel(currency))],
            },
        ];
    }
}
