using System.Numerics;

namespace Game.Battle;

/// <summary>Points its object along the velocity of its body.</summary>
public sealed class RotateFollowRigidbody : Component
{
    private Body? Body => field ??= Find<Body>();

    protected override void OnUpdate(float delta)
    {
        if (Body is { } body && body.Velocity != Vector2.Zero)
            Object.Forward = body.Velocity;
    }
}
