using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Lets a bullet drop onto floors and platforms and keeps it just above them, so that only walls end it.</summary>
public sealed class RollsOnGround(float radius) : Component
{
    private const float Gravity = 30;
    private const float Gap = 0.05f;

    private float fallSpeed;

    protected override void OnEnabled() => fallSpeed = 0;

    protected override void OnFixedUpdate(float step)
    {
        fallSpeed += Gravity * GameTime.Delta;
        float height = radius * Object.LocalScale.X + Gap;
        float drop = fallSpeed * GameTime.Delta;
        if (Physics.Ray(Position, -Vector2.UnitY * (height + drop), Layers.Solid) is { } ground)
            (drop, fallSpeed) = (MathF.Max(ground.Distance - height, 0), 0);

        Position -= Vector2.UnitY * drop;
    }
}
