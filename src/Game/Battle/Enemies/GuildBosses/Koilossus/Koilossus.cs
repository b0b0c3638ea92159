/*
 * Assembles the water boss from a body, an actor, animations and four skills, each a list of
 * tasks. Create passes the skills to the family's builder and replaces some of its parts before
 * Build. The attack tasks leave pillars, rings and crosses behind that live on by themselves, so
 * closing wait tasks hold the boss in place. Warnings and waits read the same config rows as the
 * attacks they go with, which keeps both in time.
 */
using Game.Data;

namespace Game.Battle;

/// <summary>The water boss, a carp on a fountain. He never leaves it: his water reaches the whole room.</summary>
internal static class Koilossus
{
    /// <summary>The boss as it is drawn; <see cref="BossWater"/> scales it for each look.</summary>
    private static readonly EnemyBody Body = new("Koilossus", 2.2f, 4.6f) { Top = 5 };

    /// <summary>
    /// The same body goes to the builder and to the actor, which needs the drawn measures to work
    /// out its scale.
    /// </summary>
    public static SceneObject Create() => (EnemyFamilies.Boss(Body, Fan(), Pillar(), Bubbles(), Jets()) with
    {
        Actor = new BossWater(Body) { SoundData = EnemySounds.BossWithVoice("Koilossus/Voice") },
        Animation = new BossAnimationHandler { AttackAnim = "" },
        Coins = BossGuild.CoinsPerFall,
        Children = [new SceneObject("Impacts") { Components = [new BossImpacts("")] }],
    }).Build();

    private static BossGuildMultiTaskSkill Fan() => new(0, "Fan",
        new TimedWindUpTask("spit/start", new("[{0}]Fan_Warning"), "Koilossus/Gulp"),
        new BW_Skill1
        {
            Bullet = BossObjects.Bullet(GuildBossShots.Drop, "Fan_"),
            BulletNumber = new("[{0}]Fan_Pairs"),
            TrackAnimation = 0,
            Pos = "head/muzzle",
            VFX_Name = GuildBossShots.Splash,
            Meanwhile = [new PlaySoundTask("Koilossus/Spit")],
        });

    private static BossGuildMultiTaskSkill Pillar()
    {
        // The wind-up runs beside the step and reads the same warning row, so the dive lasts as
        // long as the ground bubbles.
        BW_Skill3 pillar = new() { Meanwhile = [new TimedWindUpTask("dive/start", new("[{0}]Pillar_Warning"), "Koilossus/Boil")] };
        return new(1, "Pillar", pillar, Release("dive", "Koilossus/Gush"), new ActorWaitTask(new("[{0}]Pillar_Hold")));
    }

    private static BossGuildMultiTaskSkill Bubbles() => new(2, "Bubbles",
        new MarkRingTask { Meanwhile = [new TimedWindUpTask("dance/start", new("[{0}]Bubbles_Warning"), "Koilossus/Gulp")] },
        new BW_Skill4 { AnimationSkill = "dance", CirclePrefab = GuildBossShots.BubbleRing, Meanwhile = [new PlaySoundTask("Koilossus/Bubbles")] },
        new ActorWaitTask(new("[{0}]Bubbles_Duration")));

    private static BossGuildMultiTaskSkill Jets() => new(3, "Jets",
        new BW_Skill5 { Meanwhile = [new TimedWindUpTask("dance/start", new("[{0}]Jets_Warning"), "Koilossus/Boil")] },
        new PlaySoundTask("Koilossus/Gush"),
        new FollowUpTask(),
        new ActorSetAnimationTask("dance") { IsLoop = true },
        new ActorWaitTask(new("[{0}]Jets_Duration")));

    /// <summary>
    /// The task completes with its animation, so what follows in the skill starts only after the
    /// clip.
    /// </summary>
    private static ActorSetAnimationTask Release(string clip, string sound) =>
        new(clip) { AnimationCompleteToCompleteTask = true, Meanwhile = [new PlaySoundTask(sound)] };
}
