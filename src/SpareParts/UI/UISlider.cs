using System.Numerics;

namespace Game.UI;

/// <summary>A slider with a knob and a filled track.</summary>
public sealed class UISlider : Slider
{
    [System.Diagnostics.CodeAnalysis.SetsRequiredMembers]
    public UISlider()
    {
        Height = 28;
        MinWidth = 160;
        Value = static () => 0;
        Changed = static _ => { };
        Knob = new Image { Size = new Vector2(60), Sprite = () => IsHeld ? "ui-kit-2/slider.knob.pressed" : "ui-kit-2/slider.knob" };
    }

    protected override void Draw(Batch batch)
    {
        Bounds area = DrawnArea;
        batch.NineSlice(Sprites.Get("ui-kit-2/slider.trough"), Matrix3x2.Identity, area, Color.White);
        batch.Filled(Sprites.Get("ui-kit-2/slider.fill"), Matrix3x2.Identity, area.GrownBy(-5), Share, FillWay.Right, Color.White);
    }
}
