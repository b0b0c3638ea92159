using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Lobs its projectiles straight up at the animation's event.</summary>
public class Enemy55_Thrower : EnemyWeapon
{
    /// <summary>The factor of gravity with which the projectiles fall.</summary>
    public required ValueConfigSearch Gravity { get; init; }

    protected override (Vector2 Facing, float Velocity) Aim(ShootPatternBase pattern, EnemyAttack attack)
    {
        pattern.AddStat(EPatternStat.Gravity, Gravity.FloatValue);
        ShowEffect(MuzzleEffectRef, attack.TriggerPos, Vector2.UnitY);
        return (Vector2.UnitY * GetBulletVelocity(), Gravity.FloatValue);
    }

    /// <summary>The muzzle effect is shown once for each pattern, not for each projectile.</summary>
    protected override void OnShot(EnemyAttack attack, Vector2 facing) => PlayShotSFX();
}
