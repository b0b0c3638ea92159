namespace Game.Core;

/// <summary>Turns a projectile to where it flies.</summary>
public sealed class FixDirectionByVelocity : Component
{
    private Body Body => field ??= Get<Body>();

    protected override void OnFixedUpdate(float step) => Object.Forward = Body.Velocity;
}
