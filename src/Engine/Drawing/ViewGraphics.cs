using System.Numerics;

namespace Engine;

/// <summary>A graphic that always covers the whole view.</summary>
public abstract class ViewGraphic : Graphic
{
    public override Bounds Bounds => Camera.Main.Area;
}

/// <summary>Darkens the corners of the view.</summary>
public sealed class VignetteGraphic : ViewGraphic
{
    public VignetteGraphic() => Tint = Color.Hex("14213A").WithAlpha(0.62f);

    public override void Draw(Batch batch) => batch.Vignette(Matrix3x2.Identity, Camera.Main.DrawnArea, Tint);
}
