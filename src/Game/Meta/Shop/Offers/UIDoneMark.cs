using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>A green check with a word, in the place of a button that has been used.</summary>
public sealed class UIDoneMark : Row
{
    public UIDoneMark(string key, float letterSize = 44)
    {
        Spacing = letterSize * 0.3f;
        Children =
        [
            new Image("ui-kit-4/check") { Size = new Vector2(letterSize * 1.4f) },
            new Label { Key = key, Style = TextStyle.Title with { Size = letterSize, Color = Kit.Good } },
        ];
    }
}
