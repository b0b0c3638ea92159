/*
 * Maps the inherited tween's progress to scale without clamping, so a curve that exceeds 1 passes
 * ScaleEnd.
 */
using System.Numerics;

namespace Game.UI;

public sealed class UIScaleOnEnable : UITweenOnEnable
{
    public Vector2 ScaleStart { get; init; }

    public Vector2 ScaleEnd { get; init; } = Vector2.One;

    protected override void Begin()
    {
    }

    protected override void Look(float share) => Effect.Scale = ScaleStart + (ScaleEnd - ScaleStart) * share;
}
