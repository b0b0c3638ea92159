using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>A tilted star that says how many times its price an offer is worth.</summary>
public sealed class UIValueStar : Widget
{
    private const float Tilt = 12;

    public UIValueStar(string multiple, float size)
    {
        Name = "ValueStar";
        Size = new Vector2(size);
        TouchMode = TouchMode.Transparent;
        AddEffect().Rotation = Tilt;
        Children =
        [
            new Image("poster/star") { Size = new Vector2(size), Components = [new Spinner { DegreesPerSecond = -10 }] },
            new Label { Text = () => multiple, Style = TextStyle.Huge with { Size = size * 0.4f }, At = new Vector2(0, size * 0.07f) },
            new Label { Key = "Offer/Value", Style = TextStyle.Label with { Size = size * 0.15f }, At = new Vector2(0, size * -0.17f) },
        ];
    }
}
