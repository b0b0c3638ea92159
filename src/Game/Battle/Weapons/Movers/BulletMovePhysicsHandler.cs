using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Gives its body one impulse and leaves the rest to gravity.</summary>
public sealed class BulletMovePhysicsHandler : BulletMoveHandler
{
    private Body Body => field ??= Get<Body>();

    public override void Move(Stat speed, Vector2 direction)
    {
        base.Move(speed, direction);
        (Body.Velocity, Body.Spin) = (Vector2.Zero, 0);
        Body.AddImpulse(direction);
    }
}
