/*
 * Describes a boss with three skills: hunting drops, lobbed ink that leaves a pool, and a slam
 * after a short pursuit. The projectiles are only named here, by addresses from World4Shots, and
 * their tuning is read under each skill's own key prefix.
 */
using Game.Core;

namespace Game.Battle;

/// <summary>The boss of stage 10. Its drops hunt the hero, its ink takes the floor away, and later it comes after the hero itself.</summary>
internal static class Inkbell
{
    private const string SlamClip = "attack/combo_1";
    /// <summary>
    /// The mark is given this time as a plain number, apart from the clip, so a change to the
    /// timing of SlamClip calls for a check here too.
    /// </summary>
    private const float SlamSeconds = 0.95f;
    private const float InkAngle = 64;

    private static readonly EnemyBody Body = new("Inkbell", 1.8f, 3.6f) { Top = 4.9f };

    public static SceneObject Create() => (EnemyFamilies.Boss(Body, Drops(), Ink(), Slam()) with
    {
        Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Inkbell/Voice") },
        Children = [new SceneObject("Impacts") { Components = [new BossImpacts(SlamClip, "rim.front", "rim.back")] }],
    }).Build();

    private static BossSkill Drops() => new(0, "Drops", new Boss_4_1_SkillTask
    {
        AnimationSkill = "drops",
        TrackAnimation = 0,
        Bullet = BossObjects.Bullet(World4Shots.Drop, "Drops_") with { BulletSizeRect = new("[{0}]Drops_BulletShape") },
        ChaseRate = new("[{0}]Drops_ChaseRate"),
        VFX_Name = "VFX_Enemy_Muzzle",
        Meanwhile = [new PlaySoundTask("Inkbell/Drops")],
    });

    private static BossSkill Ink() => new(1, "Ink", new ActorShotPoisonTask
    {
        AnimationSkill = "ink",
        TrackAnimation = 0,
        Bullet = BossObjects.Bullet(World4Shots.Ink, "Ink_"),
        PoisonPrefab = World4Shots.InkPool,
        Pos = "heart",
        LobAngle = InkAngle,
        GroundMask = Layers.Solid,
        Meanwhile = [new PlaySoundTask("Inkbell/Ink")],
    });

    /// <summary>Its body does not hurt on the way, so that a cornered hero can pass it.</summary>
    private static BossSkill Slam()
    {
        GroundShockTask shock = new() { Animation = SlamClip, Radius = new("[{0}]Slam_Radius"), Dmg = new("[{0}]Slam_Dmg") };

        // The pursuit is bounded by both a distance and a time, so it cannot hold up the slam for
        // ever. The mark uses the shock's own radius. Contact damage returns only after
        // Slam_Grace, which gives a hero standing inside the body time to get out.
        return new(2, "Slam",
            new SetBodyContactTask(hurts: false),
            new ApproachTargetTask { Distance = new("[{0}]Slam_FollowDistance"), LongestWalk = new("[{0}]Slam_FollowTime") },
            new MarkGroundTask(shock.Radius, SlamSeconds) { Meanwhile = [new PlaySoundTask("Inkbell/Rise")] },
            shock,
            new ActorWaitTask(new("[{0}]Slam_Grace")),
            new SetBodyContactTask(hurts: true));
    }
}
