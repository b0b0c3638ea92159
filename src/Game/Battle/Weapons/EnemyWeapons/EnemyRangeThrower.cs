using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Lobs its projectiles in an arc that lands on the target. Its bullet velocity is the factor of their gravity.</summary>
public sealed class EnemyRangeThrower : EnemyWeapon
{
    /// <summary>Degrees: the launch angle for targets below the shoot point, and the lowest one for the others.</summary>
    public float ThrowAngle { get; init; } = 45;

    /// <summary>The launch angle for a way from the shoot point to the target.</summary>
    public float LaunchAngle(Vector2 offset) => Launcher.Elevation(offset, ThrowAngle);

    /// <summary>Without a target there is nothing to land on, so nothing is thrown.</summary>
    protected override Task TriggerPattern(EnemyAttack attack) => attack.Target is { IsAlive: true } ? base.TriggerPattern(attack) : Task.CompletedTask;

    protected override (Vector2 Facing, float Velocity) Aim(ShootPatternBase pattern, EnemyAttack attack)
    {
        float gravity = GetBulletVelocity() * GameTime.TIME_SCALE;
        pattern.AddStat(EPatternStat.Gravity, gravity);
        (Vector2 from, Vector2 to) = (attack.TriggerPos.Position, attack.Target!.Position);
        return (GameUtility.CalcBallisticVelocityVector(from, to, LaunchAngle(to - from), gravity), gravity);
    }
}
