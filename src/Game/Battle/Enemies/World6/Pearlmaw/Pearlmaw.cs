/*
 * Registers a boss and its two kinds of pearl, and builds the boss from three skills. A skill is a
 * list of steps, and the spitting steps are shared between the single and the double attack. The
 * big pearl carries a component that releases small ones through their own template key, so both
 * pearls must be registered for the attack to work.
 */
using Game.Core;

namespace Game.Battle;

/// <summary>The reef's second boss. It spits a pearl that sheds small ones, hops at the hero and snaps, and later spits two pearls.</summary>
internal static class Pearlmaw
{
    private const string Pearl = "BossObject/Pearl";
    private const string SeedPearl = "BossObject/SeedPearl";
    /// <summary>
    /// Names the clip of the snap and is also given to the impacts component, so that both refer to
    /// the same landing.
    /// </summary>
    private const string Grounding = "jump/grounding";

    /// <summary>Low enough to stay in view.</summary>
    private const float HopHeight = 4.5f;

    private static readonly EnemyBody Body = new("Pearlmaw", 2.7f, 2.4f) { Top = 3.9f };

    public static void Register(Templates templates)
    {
        templates.Add("Enemy/Enemy6002", Create);
        templates.Add(Pearl, SheddingPearl, isReused: true);
        World6Shots.AddStraight(templates, SeedPearl, "pearl.seed");
    }

    private static SceneObject Create()
    {
        EnemyTemplate boss = EnemyFamilies.Boss(Body, new BossSkill(0, "Pearl", Spit("attack/combo_1")), Snap(), Pair()) with
        {
            Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Pearlmaw/Voice") },
            Children = [new SceneObject("Impacts") { Components = [new BossImpacts(Grounding, "lip", "lid")] }],
        };

        return boss.Build();
    }

    /// <summary>
    /// Builds new tasks on each call, so the pair can hold two spits with different clips without
    /// sharing a task.
    /// </summary>
    private static BaseTask[] Spit(string clip) =>
    [
        new Boss_3_3_Skill1Task { AnimationSkill = clip, Bullet = BossObjects.Bullet(Pearl, "Pearl_"), ShotPos = "lip", Meanwhile = [new PlaySoundTask("Pearlmaw/Gargle")] },
        new PlaySoundTask("Pearlmaw/Spit"),
    ];

    /// <summary>
    /// The boss turns to its target again after the gap, so the second pearl takes account of a
    /// hero who has changed sides.
    /// </summary>
    private static BossSkill Pair() =>
        new(2, "Pair", [.. Spit("spit/pair"), new ActorWaitTask(new("[{0}]Pair_Gap")), new ActorLookAtTargetTask(), .. Spit("spit/again")]);

    /// <summary>Its body does not hurt on the way, so that the marked snap is the only danger.</summary>
    private static BossSkill Snap()
    {
        ActorJumpToTargetTask hop = new() { DurationJump = new("[{0}]Snap_Duration"), Height = HopHeight };
        // The landing mark reads its radius from this task, so the area shown and the area hurt
        // change together.
        GroundShockTask snap = new()
        {
            Animation = Grounding,
            Radius = new("[{0}]Snap_Radius"),
            Dmg = new("[{0}]Snap_Dmg"),
            Meanwhile = [new PlaySoundTask("Pearlmaw/Snap")],
        };

        // The mark needs the hop that it announces and so comes before it. Contact is restored
        // last; without that step the body would stay harmless after the skill.
        return new(1, "Snap",
            new ActorSetAnimationTask("jump/start") { AnimationCompleteToCompleteTask = true, Meanwhile = [new PlaySoundTask("Pearlmaw/Chatter")] },
            new MarkLandingTask(hop, snap.Radius) { BodyWidth = Body.Width },
            new SetBodyContactTask(hurts: false),
            hop,
            snap,
            new SetBodyContactTask(hurts: true));
    }

    /// <summary>
    /// The added component sets the lifetime and sheds the pairs. With a flight angle of 90 and an
    /// offset of 30, the small pearls leave at 120 and 60 degrees.
    /// </summary>
    private static SceneObject SheddingPearl()
    {
        SceneObject pearl = EnemyShots.Straight(EnemyShots.Picture("world6-shots/pearl"), radius: 0.42f);
        pearl.Add(new BigBullet6002SpawnMiniBullet { MiniBullet = BossObjects.Bullet(SeedPearl, "Seed_") });
        return pearl;
    }
}
