/*
 * Builds casters whose steps move them, through a table that maps a name to a factory. Walker,
 * Flyer or Jumper wraps the steps, depending on how the caster has to move. Most entries are
 * written in place; Leap and Spin have methods because one object must be used in two places.
 */
using System.Numerics;
using Engine;
using Game.Battle;
using static Viewer.StepCasters;

namespace Viewer;

/// <summary>Steps that walk, fly, jump and teleport.</summary>
internal static class MovementSamples
{
    /// <summary>
    /// Several entries end with a stop or a wait for the ground, so that the movement does not
    /// outlast the cast: Leftovers notes a caster that is faster than it runs, and its kind of
    /// body, which Slam sets to dynamic before the fall.
    /// </summary>
    public static readonly Dictionary<string, Func<EnemyTemplate>> All = new()
    {
        ["Charge"] = () => Walker(new ActorChargeAtTargetTask { Duration = 3.6f }),
        ["BouncingRush"] = () => Walker(new EnemyRushSkillTask { RushVelocity = 14, RushReflectBeforeToTarget = 2 }),
        ["Follow"] = () => Walker(new ActorFollowTargetTask { Speed = 1.5f, Duration = 2 }, new ActorStopMovementTask()),
        ["FollowMeanwhile"] = () => Walker(
            new ActorWaitTask(2) { Meanwhile = [new MoveToTargetTask()] },
            new ActorStopMovementTask()),
        ["Dash"] = () => Flyer(new ActorFlyTowardTargetTask { SpeedMultiplier = 2, Threshold = 2.5f }),
        ["Dive"] = () => Flyer(new ActorMoveToTargetTask { Speed = 2 }, new ActorStopMovementTask()),
        ["MoveToPosition"] = () => Flyer(
            new ActorMoveToPositionTask(new Vector2(10, 2)),
            new ActorStopMovementTask(),
            new SetFacingToPlayerTask(),
            new ActorWaitTask(0.5f),
            new ResumeFaceDirectionTask()),
        ["JumpAndHover"] = () => Walker(new ActorJumpTask(), new WaitTask(0.3f), new ActorHoverTask(0.8f), new ActorWaitFallGround()),
        ["HopBack"] = () => Walker(new ActorKnockbackTask(new Vector2(1, 0.12f), jumpForce: 14), new CheckActorOnGround()),
        ["HighJump"] = () => Jumper(new JumpSkillTask { JumpForce = 3 }),
        ["Slam"] = () => Jumper(
            new ActorJumpInAirStopTask { JumpForce = 3 },
            new ActorWaitTask(0.6f),
            new ActorSetDynamicBodyTask(),
            new ActorWaitFallGround()),
        ["Leap"] = Leap,
        ["Teleport"] = () => Flyer(new TeleportTask { DelayToTeleport = 0.6f }),
        ["TeleportBehind"] = () => Walker(
            new ActorTeleportBehindTargetTask { WaitTime = 0.5f, DelayTime = 0.5f, Offset = 3 },
            new ActorWaitTask(0.3f),
            new ActorStopMovementTask()),
        ["Spin"] = Spin,
    };

    private static EnemyTemplate Leap()
    {
        // The same task is a step of its own and the argument of the step before it, which gives
        // it the target. That step must come first, and a second instance would leap without the
        // target.
        ActorJumpToTargetTask leap = new() { DurationJump = 1.4f };
        return Jumper(
            new ActorSetAnimationTask("jump/start") { AnimationCompleteToCompleteTask = true },
            new SetTargetPosToJumpTask(leap),
            leap,
            new ActorSetAnimationTask("jump/grounding") { AnimationCompleteToCompleteTask = true });
    }

    private static EnemyTemplate Spin()
    {
        // The places are -1, 0 and 1, so the nuts hang at x = -1.6, 0 and 1.6. The array is
        // needed: a lazy query would make new nuts at each pass, and the tasks would turn others
        // than those in Children. Below, the index 0 to 2 is cast to RotateType, so each nut turns
        // in a different way.
        SceneObject[] nuts = [.. Enumerable.Range(-1, 3).Select(place => EffectSamples.Nut(place * 1.6f))];
        return Walker(new ActorWaitTask(1.5f)
        {
            Meanwhile = [.. nuts.Select((nut, axis) => new ActorRotateAroundTask(nut, rotateSpeed: 200) { Type = (RotateType)axis })],
        }) with
        {
            Children = nuts,
        };
    }
}
