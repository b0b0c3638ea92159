using System.Numerics;

namespace Game.UI;

/// <summary>Replaces an empty list with a picture and a hint for the player.</summary>
public sealed class UIEmptyState : Column
{
    public UIEmptyState(string icon, string key)
    {
        Spacing = 16;
        Children =
        [
            new Widget
            {
                Size = new Vector2(280, 180),
                Children = [new Image(Kit.Glow) { Size = new Vector2(360), Alpha = 0.3f }, new Image(icon) { Anchor = Anchor.Fill }],
            },
            new Label { Key = key, Style = TextStyle.Body with { Size = 28 }, Wraps = true, MaxWidth = 600 },
        ];
    }
}
