using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>A framed compartment of the shelf whose back is lit in the colour of its goods.</summary>
public class UIShopNiche(Color light) : Widget
{
    private const float Rim = 12;

    private static readonly Color Dark = Color.Hex("241D47");

    private readonly Sprite frame = Sprites.Get("shop/niche");

    /// <summary>Where the light is brightest, from the middle.</summary>
    protected Vector2 LightAt { get; init; }

    protected override void Draw(Batch batch)
    {
        Bounds back = DrawnArea.GrownBy(-Rim);
        batch.Gradient(Matrix3x2.Identity, back, Dark.Mixed(light, 0.62f), Dark.Mixed(light, 0.2f));
        Bounds spot = Bounds.Around(back.Centre + LightAt, new Vector2(MathF.Min(back.Size.X, back.Size.Y)));
        batch.Ellipse(Matrix3x2.Identity, spot, light.Mixed(Color.White, 0.45f).WithAlpha(0.85f), light.WithAlpha(0));
        batch.NineSlice(frame, Matrix3x2.Identity, DrawnArea, Color.White);
    }
}
