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
            new Image(icon) { Size = new Vector2(128), Alpha = 0.6f },
            new Label { Key = key, Style = TextStyle.Body, Wraps = true, MaxWidth = 560 },
        ];
    }
}
