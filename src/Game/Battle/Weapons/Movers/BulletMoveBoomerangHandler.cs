using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Moves its bullet in a straight line. Its owner calls each step.</summary>
public sealed class BulletMoveBoomerangHandler : BulletMoveHandler
{
    public override void OnUpdate() => Position += Way * (Speed?.Value ?? 0) * StepTime;

    protected override void OnFixedUpdate(float step)
    {
    }
}
