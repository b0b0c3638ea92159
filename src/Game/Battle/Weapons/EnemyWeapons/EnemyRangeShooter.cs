using System.Numerics;

namespace Game.Battle;

/// <summary>The general ranged weapon of enemies.</summary>
public sealed class EnemyRangeShooter : EnemyWeapon
{
    /// <summary>Aims at where the target is at the release; false keeps the direction of the trigger.</summary>
    public bool FollowTarget { get; init; } = true;

    protected override float StartVolume => 1;

    protected override bool Blocks => EventTriggerShot;

    protected override (Vector2 Facing, float Velocity) Aim(ShootPatternBase pattern, EnemyAttack attack) =>
        (FollowTarget && attack.Target is { IsAlive: true } target ? (target.Position - attack.TriggerPos.Position).Unit() : attack.Facing, GetBulletVelocity());

    /// <summary>Keeps the end of the attack behind the return of the trigger.</summary>
    protected override async Task AfterVolley() => await Character.NextFrame();
}
