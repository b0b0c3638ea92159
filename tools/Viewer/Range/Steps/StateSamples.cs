/*
 * Describes short chains of steps that hide, pause, silence, slow, animate, loop or interrupt the
 * figure casting them. StepSamples merges this dictionary with the other sample sets and registers
 * the entries under its prefix plus the key. The merge throws on a repeated key, so a name used
 * here must not occur in another set.
 */
using System.Numerics;
using Game.Battle;
using static Viewer.StepCasters;

namespace Viewer;

/// <summary>Steps that change the caster's state, its animation or the flow of the chain.</summary>
internal static class StateSamples
{
    private const string WindUp = "attack/combo_1_1";
    private const string Strike = "attack/combo_1_3";

    /// <summary>
    /// The values are functions, so a call makes a new template with its own step objects and two
    /// spawned samples share no step. Hide, Pause and Silence end with the step that undoes their
    /// first one; keep such pairs together when editing. In Animations the looping "move" and the
    /// empty animation after it must name the same track, here 3.
    /// </summary>
    public static readonly Dictionary<string, Func<EnemyTemplate>> All = new()
    {
        ["Hide"] = () => Walker(new ActorHideTask { Seconds = 0.3f }, new ActorWaitTask(1.2f), new ActorHideTask(hide: false)),
        ["Pause"] = () => Walker(new ActorPauseTask(), new ActorWaitTask(1), new ActorPauseTask(isPause: false)),
        ["Silence"] = () => Walker(new ActorSetSilentTask(true), new ActorRestTask(), new ActorSetSilentTask(false)),
        ["LockMovement"] = () => Walker(
            new ActorLockMovementTask(true),
            new ActorChargeAtTargetTask { Duration = 0.6f },
            new ActorLockMovementTask(false),
            new ActorChargeAtTargetTask { Duration = 0.4f },
            new ActorWaitTask(0.6f) { Meanwhile = [new ActorSetLockMovementTask(), new MoveToTargetTask()] }),
        ["SlowMotion"] = () => Walker(
            new SkillTaskShotBullet { Bullet = new(EnemyShots.Ball) { BulletVelocity = 4 } },
            new ActorSlowTimeTask { SlowRate = 0.2f, TimeSlow = 1 }),
        ["Vanish"] = () => Walker(new WaitTask(), new ActorDeadTask()),
        ["Animations"] = () => Walker(
            new ActorSetAnimationTask(WindUp),
            new ActorAddAnimationTask(Strike) { AnimationCompleteToCompleteTask = true },
            new ActorAddAnimationTask("move") { Track = 3, IsLoop = true },
            new ActorAddEmptyAnimationTask(3),
            new ActorPlayShootAnimTask(),
            new WaitTask(0.4f),
            new SkeletonClearTrackTask(1)),
        ["Loop"] = () => Gunner(new LoopTask
        {
            TotalLoop = 3,
            DelayTime = 0.4f,
            Tasks =
            [
                new ParallelTask(new ActorDirectionTask(-Vector2.UnitX), new ActorWaitTask(0.25f)),
                new ConditionLoopIndexTask(loopCount: 1),
                new ActorDirectionTask(Vector2.UnitY),
            ],
        }),
        ["Interrupt"] = () => Gunner(new ResetCoolDownTask(0), new WaitTask(0.6f), new InterruptCurrentSkillTask()),
    };
}
