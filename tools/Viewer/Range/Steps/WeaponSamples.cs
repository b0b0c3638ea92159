/*
 * Describes step chains that aim, fire, swap or swing a weapon, for StepSamples to merge and
 * register. Most run on a Gunner, which brings a gun and a shooting animation, while MeleeSweep
 * needs no weapon and runs on a Walker. SwitchWeapon also needs a second gun, which the nested
 * behaviour loads when the character is set up.
 */
using System.Numerics;
using Game.Battle;
using static Viewer.StepCasters;

namespace Viewer;

/// <summary>Steps that aim and work the caster's weapon, and close attacks.</summary>
internal static class WeaponSamples
{
    /// <summary>
    /// Catch and MeleeWeapon replace the gun through a with expression and so keep Gunner's attack
    /// animation.
    /// </summary>
    public static readonly Dictionary<string, Func<EnemyTemplate>> All = new()
    {
        ["Aim"] = () => Gunner(new ActorAimTask { AimTime = 0.6f, TotalTime = 1 }, new ActorNormalAttackTask()),
        ["AttackNearest"] = () => Gunner(new ActorAttackNearestTargetTask()),
        ["AttackDirection"] = () => Gunner(new ActorDirectionTask(new Vector2(0.8f, 0.6f))),
        ["AttackRandom"] = () => Gunner(
            new LoopTask { TotalLoop = 5, DelayTime = 0.2f, Tasks = [new AttackRandomDirectionTask { AngleRange = 50 }] }),
        ["AutoFire"] = () => Gunner(new ActorLookAtTargetTask(), new ActorAttackDirectionTask(), new ActorWaitTask(1), new ActorStopAttackTask()),
        ["RepeatAttack"] = () => Gunner(new ActorRepeatAttackNearestTargetTask { TotalAttack = 3, DelayTime = 0.4f }),
        ["TriggerRepeat"] = () => Gunner(
            new ActorLookAtTargetTask(),
            new ActorWaitTask(1.2f) { Meanwhile = [new ActorTriggerAttackRepeatTask { FireRate = 3 }] }),
        ["Catch"] = () => Gunner(new ActorAttackNearestTargetTask(), new ActorFinishAttackTask()) with
        {
            Weapon = new GunBase { Id = "Boomerang", FireRate = -1, BulletVelocity = 12, ShootPatterns = [new Spread_ShootPattern()] },
        },
        ["SwitchWeapon"] = SwitchWeapon,
        ["MeleeSweep"] = () => Walker(new MoveToTargetTask(), new ActorMeleeSkillTask { HitRange = 2 }),
        ["MeleeWeapon"] = () => Gunner(new MoveToTargetTask(), new ActorMeleeTask()) with
        {
            Weapon = new EnemyCloseAttack { FireRate = -1, Range = 1, SlashRef = "VFX_BulletImpact" },
        },
    };

    /// <summary>
    /// SetWeaponTask(1) counts on SecondWeapon having loaded another gun beside the template's own,
    /// so the behaviour must stay with these steps. An attack follows each change of weapon, to
    /// show which one is in hand.
    /// </summary>
    private static EnemyTemplate SwitchWeapon() => Gunner(
        new SetWeaponTask(1),
        new ActorAttackNearestTargetTask(),
        new ActorWaitTask(0.4f),
        new SetRandomWeaponTask(0),
        new ActorAttackNearestTargetTask()) with
    {
        Behaviours = [new SecondWeapon()],
    };

    private sealed class SecondWeapon : CharacterBehaviour
    {
        public override void SetUp(ActorBase actor)
        {
            // Needs a character with a weapon handler; without one this line throws.
            actor.WeaponHandler!.LoadWeapon(new GunBase { Id = "IcyGun", FireRate = -1, BulletVelocity = 8, ShootPatterns = [new Spread_ShootPattern()] }, item: null);
            // Comes after LoadWeapon, so that the handler is set up with the new gun already
            // loaded.
            actor.WeaponHandler.SetUp(actor);
        }
    }
}
