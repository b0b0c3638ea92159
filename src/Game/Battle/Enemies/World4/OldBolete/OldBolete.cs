/*
 * Describes a boss who opens a spore gate, leaps, and fires two rings of warts. The gate runs on
 * its own once placed, so the boss goes on to other skills while it shoots.
 */
using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>The boss of stage 30. His gate keeps the hero running while he leaps, and later he adds two rings.</summary>
internal static class OldBolete
{
    private static readonly EnemyBody Body = new("OldBolete", 2.6f, 3) { Top = 4.1f, Muzzle = new(3, 2), FigureScale = 0.92f };

    public static SceneObject Create() => (EnemyFamilies.Boss(Body, Gate(), Leap(), Rings()) with
    {
        Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Bolete/Voice") },
        Animation = new Boss10AnimationHandler(),
        Children = [new SceneObject("Impacts") { Components = [new BossImpacts(BossSkill.Grounding, "toes.front", "toes.back")] }],
    }).Build();

    /// <summary>
    /// The portal opens only after the wind-up, 3 units above the attack point.
    /// </summary>
    private static BossSkill Gate() => new(0, "Gate",
        new WindUpTask("gate") { Meanwhile = [new PlaySoundTask("Bolete/Gate")] },
        new BossSpawnPortalTask { PortalRef = SporeGate.Address, Offset = new Vector2(0, 3) },
        new ActorWaitTask(WindUpTask.FollowThrough));

    private static BossSkill Leap() => BossSkill.Leap(1, Body.Width, "Bolete/Leap");

    private static BossSkill Rings() => new(2, "Rings", Ring("attack/combo_1", "Rings_", "Bolete/Swell"), Ring("attack/combo_2", "Bending_", "Bolete/Croak"));

    /// <summary>
    /// A delay of 0 sends the whole ring at once. Both rings read Rings_Amount, but each takes its
    /// bullet settings from its own prefix, so they can fly differently with equal counts.
    /// </summary>
    private static SpreadShotBulletTask Ring(string animation, string keyPrefix, string sound) => new()
    {
        AnimationSkill = animation,
        TrackAnimation = 0,
        Bullet = BossObjects.Bullet(World4Shots.Wart, keyPrefix),
        BulletNumber = new("[{0}]Rings_Amount"),
        BulletDelayBtwShot = 0,
        Meanwhile = [new PlaySoundTask(sound)],
    };
}
