using System.Numerics;
using Engine;

namespace Game.Visuals;

/// <summary>The shadow below an actor. It stays on the ground and becomes smaller the higher the actor is.</summary>
public sealed class GroundShadow : Graphic
{
    private const float Highest = 5;
    private const float Height = 0.18f;
    private static readonly Color Ink = Color.Hex("14213A").WithAlpha(0.45f);

    public GroundShadow() => DrawLayer = DrawLayers.Pickups;

    /// <summary>The width of the feet.</summary>
    public float Width { get; set; } = 1.2f;

    public override Bounds Bounds =>
        new(Object.DrawPosition - new Vector2(Width / 2, Highest), Object.DrawPosition + new Vector2(Width / 2, 0.2f));

    /// <summary>The ground is only searched when the shadow is visible.</summary>
    public override void Draw(Batch batch)
    {
        Vector2 foot = Object.DrawPosition;
        if (Physics.Ray(foot + new Vector2(0, 0.2f), -Vector2.UnitY * Highest) is not { } hit)
            return;

        float share = 1 - Math.Clamp((foot.Y - hit.Point.Y) / Highest, 0, 1) * 0.8f;
        Vector2 ground = new(foot.X, hit.Point.Y - 0.04f);
        batch.Ellipse(Matrix3x2.Identity, Bounds.Around(ground, new Vector2(Width, Height) * share), Ink.Times(Tint));
    }
}
