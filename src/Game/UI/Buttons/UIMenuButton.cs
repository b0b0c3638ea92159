using System.Numerics;

namespace Game.UI;

/// <summary>A large button at the bottom of a screen that opens another screen.</summary>
public class UIMenuButton() : UIPictureButton(170, 132, 100, new Vector2(0, 26), 6, TextStyle.Label with { Size = 32 })
{
    protected override float Drop => 8;

    protected override void Draw(Batch batch) => DrawLook(batch, ButtonLook.Violet);
}
