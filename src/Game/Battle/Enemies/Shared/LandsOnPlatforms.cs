using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Lets a thrown bullet hit the one-way platform that it falls onto. Other shots pass through platforms.</summary>
public sealed class LandsOnPlatforms : Component
{
    private const float Tolerance = 0.5f;

    private float highest;

    /// <summary>Lets it fall through platforms that are higher than its caster's target, so that they are no roof.</summary>
    public bool PassesAboveTarget { get; init; }

    private Body Body => field ??= Get<Body>();

    public bool LandsAt(Vector2 point) => point.Y <= highest;

    protected override void OnEnabled() => highest = PassesAboveTarget && Get<CharacterObjectBase>().Caster?.FindClosestTarget() is { } target
        ? target.GetPosition().Y + Tolerance
        : float.PositiveInfinity;

    protected override void OnFixedUpdate(float step)
    {
        if (Body.Velocity.Y < 0 && Physics.Ray(Position, Body.Velocity * step, Layers.Platform) is { } platform && LandsAt(platform.Point))
            Get<InvokeHitByTrigger>().ActionImmediate();
    }
}
