using System.Numerics;

namespace Game.UI;

/// <summary>What a list shows while nothing is in it: a picture and what the player can do about it.</summary>
public sealed class UIEmptyState : Column
{
    public UIEmptyState(string icon, string key)
    {
        Spacing = 16;
        Children =
        [
            new Image(icon) { Size = new Vector2(128), Alpha = 0.6f },
            new Label { Key = key, Style = TextStyle.Body, Wraps = true, MaxWidth = 560 },
        ];
    }
}
