using System.Numerics;

namespace Game.Battle;

/// <summary>Fires one bullet from the caster's weapon point at the target at each attack event.</summary>
public class SkillTaskShotBullet : AnimatedAttackTask
{
    public SkillTaskShotBullet() => TrackAnimation = 1;

    public required SkillBullet Bullet { get; init; }

    /// <summary>The default attack point, or the middle of a caster that has none.</summary>
    protected Vector2 Muzzle => Caster.WeaponHandler is { DefaultAttackPoints.Count: > 0 } weapons
        ? weapons.DefaultAttackPoint.Position
        : Caster.GetMidPos();

    protected override void OnAttack()
    {
        SpawnVFXMuzzle(Muzzle);
        ReleaseBullet();
    }

    /// <summary>One attack.</summary>
    protected virtual void ReleaseBullet() => ReleaseBullet(GetAngleToTarget());

    /// <summary>One bullet.</summary>
    protected virtual BulletSimpleDamageObject ReleaseBullet(float angle) => Bullet.Release(Caster, Muzzle, angle);

    /// <summary>From the middle of the caster to the middle of the target; 0 without a target.</summary>
    protected float GetAngleToTarget() => GetAngleToTarget(Caster.GetMidPos());
}
