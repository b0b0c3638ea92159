namespace Game.Core;

/// <summary>Rotates a projectile in its direction of flight.</summary>
public sealed class FixDirectionByVelocity : Component
{
    private Body Body => field ??= Get<Body>();

    protected override void OnFixedUpdate(float step) => Object.Forward = Body.Velocity;
}
