using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Feathers that circle the raven while his immunity holds.</summary>
public sealed class FeatherVeil : BaseBuffObject
{
    private const int Feathers = 7;
    private const float Radius = 1.25f;

    private static readonly Color Violet = Color.Hex("9A6BF0");

    private readonly Sprite feather = Sprites.Get("card-effects/feather");

    public FeatherVeil() => (DrawLayer, Order) = (DrawLayers.Hero, 2);

    protected override void DrawLook(Batch batch)
    {
        if (Buff.Intensity == 0)
            return;

        float radius = Radius * Buff.Caster.Object.LocalScale.Y;
        batch.Ellipse(Matrix3x2.Identity, Bounds.Around(Middle, new Vector2(radius * 2.1f)), Violet.WithAlpha(0), Violet.WithAlpha(0.4f), solid: 0.6f);

        for (int i = 0; i < Feathers; i++)
        {
            float angle = Seconds * 1.4f + MathF.Tau * i / Feathers;
            Vector2 place = Middle + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * radius;
            batch.Sprite(feather, Placed(place, 0.85f, float.RadiansToDegrees(angle) - 90 + 14 * MathF.Sin(Seconds * 5 + i)));
        }
    }
}
