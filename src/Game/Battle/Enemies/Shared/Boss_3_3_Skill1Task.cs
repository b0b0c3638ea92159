/*
 * When the animation's attack comes, shows the muzzle effect, sends a bullet towards the middle of
 * the nearest target and ends the step.
 */
using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Rimejaw and others: fires one big bullet at the target, and completes with the shot.</summary>
public sealed class Boss_3_3_Skill1Task : AnimatedAttackTask
{
    public Boss_3_3_Skill1Task() => TrackAnimation = 1;

    public required SkillBullet Bullet { get; init; }

    public ShotPoint ShotPos { get; init; }

    protected override void OnAttack()
    {
        if (VFX_Name != "")
            GameObjectSpawner.Get<EffectAbstract>(VFX_Name).Active(Weapons.DefaultAttackPoint);

        if (GetNearest() is { } target)
        {
            Vector2 muzzle = ShotPos.On(Caster);
            // No angle is given because the direction is set next, measured from the muzzle
            // itself, before the bullet plays.
            BulletSimpleDamageObject bullet = Bullet.Spawn(Caster, muzzle, angle: null);
            bullet.Movement.SetDirection(target.GetMidPos() - muzzle);
            bullet.Play();
        }

        // Runs without a target too, so the step ends even when nothing was fired.
        CompleteNow();
    }
}
