/*
 * Describes a boss with three skills: a sweep from behind the hero, a stream of spores, and a
 * summons of two Puffcaps. For the sweep she sinks, turns off her contact damage, teleports,
 * rises, and turns to the hero before the mark is placed, since the mark lies ahead of her.
 * Contact damage comes back as the last step.
 */
using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>The boss of stage 20. She rises behind the hero, blows spores that follow, and later drops Puffcaps.</summary>
internal static class Veilwidow
{
    private const string SweepClip = "attack/combo_1";
    private const float SweepSeconds = 0.85f;
    private const float SweepStart = 0.5f;
    /// <summary>
    /// The mark is derived from the start and the reach: its radius is 2.5 / 2 = 1.25 and its
    /// centre lies 0.5 + 1.25 = 1.75 ahead, so it covers 0.5 to 3. Change these constants rather
    /// than the mark, or the warning and the blow will differ.
    /// </summary>
    private const float SweepReach = 2.5f;

    private static readonly EnemyBody Body = new("Veilwidow", 1.6f, 3.2f) { Top = 4.2f, FigureScale = 0.92f };

    public static SceneObject Create()
    {
        // The sweep strikes from this object, which must also be among the boss's children to move
        // with her.
        SceneObject claws = new("Claws") { LocalPosition = new Vector2(SweepStart, 0.5f) };
        return (EnemyFamilies.Boss(Body, Sweep(claws), Spores(), Brood()) with
        {
            Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Veilwidow/Voice") },
            Children = [claws, new SceneObject("Impacts") { Components = [new BossImpacts(SweepClip, "claw")] }],
        }).Build();
    }

    /// <summary>Her body does not hurt while she rises, so that the marked sweep is the only danger.</summary>
    private static BossSkill Sweep(SceneObject claws) => new(0, "Sweep",
        new ActorSetAnimationTask("sink/start") { AnimationCompleteToCompleteTask = true, Meanwhile = [new PlaySoundTask("Veilwidow/Sink")] },
        new SetBodyContactTask(hurts: false),
        new ActorSetAnimationTask("sink"),
        new ActorTeleportBehindTargetTask
        {
            WaitTime = new("[{0}]Sweep_Hidden"),
            DelayTime = new("[{0}]Sweep_Delay"),
            Offset = new("[{0}]Sweep_Distance"),
            WallDistance = Body.Width / 2,
            PortalRef = World4Shots.SporeCloud,
            PortalOutRef = World4Shots.SporeCloud,
        },
        new ActorStopMovementTask(),
        new ActorSetAnimationTask("rise") { AnimationCompleteToCompleteTask = true, Meanwhile = [new PlaySoundTask("Veilwidow/Sweep")] },
        new ActorLookAtTargetTask(),
        new MarkGroundTask(SweepReach / 2, SweepSeconds) { Ahead = SweepStart + SweepReach / 2 },
        new ActorMeleeSkillTask { Animation = SweepClip, PosAttack = claws, HitRange = SweepReach, AttackDmg = new("[{0}]Sweep_Dmg") },
        new SetBodyContactTask(hurts: true));

    private static BossSkill Spores() => new(1, "Spores", new RangeShotTask
    {
        AnimationSkill = "spores",
        TrackAnimation = 0,
        Bullet = BossObjects.Bullet(World4Shots.Spore, "Spores_"),
        Pos = "cap/muzzle",
        BulletNumber = new("[{0}]Spores_Amount"),
        BulletDelayBtwShot = new("[{0}]Spores_Interval"),
        VFX_Name = World4Shots.SporeCloud,
        Meanwhile = [new PlaySoundTask("Veilwidow/Spores")],
    });

    /// <summary>
    /// Forces holds a mirrored pair, one up and to each side, to match the Amount of 2; change them
    /// together.
    /// </summary>
    private static BossSkill Brood() => new(2, "Brood",
        new WindUpTask("summon") { Meanwhile = [new PlaySoundTask("Veilwidow/Brood")] },
        new ActorSummonTask { EnemyId = World4Enemies.PuffcapId, Amount = 2, EffectRef = World4Shots.SporeCloud, Forces = [new(-0.5f, 1), new(0.5f, 1)] },
        new ActorWaitTask(WindUpTask.FollowThrough));
}
