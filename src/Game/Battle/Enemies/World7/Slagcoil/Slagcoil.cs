/*
 * Builds two scene objects, the boss and the tail that his Dive sends out. Dive runs its steps in
 * order: contact damage goes off, he submerges, the tail is summoned, a step waits for its fate,
 * he surfaces, and contact damage returns. One stun runner links the parts: it sits on a child of
 * the boss, the waiting step starts it when the tail is killed, and the surfacing step waits for
 * it to finish.
 */
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>The forge's second boss. He spits slag, then dives and sends his tail: killing it stuns him. Sootbats join on a timer.</summary>
internal static class Slagcoil
{
    /// <summary>
    /// Serves both as the summon's EnemyId and as the end of the tail's template address. The key
    /// "[Enemy7002Tail]TimeDestroy" spells it out again, so a new id must be changed there too.
    /// </summary>
    public const string TailId = "Enemy7002Tail";

    private static readonly EnemyBody Body = new("Slagcoil", 2.3f, 2.7f) { Top = 4.6f };

    public static SceneObject Create()
    {
        // Dive and the "Stun" child must get this same instance. With a second one, the kill would
        // start a runner that the boss doesn't carry.
        TaskRunner stun = Stun();
        EnemyTemplate boss = EnemyFamilies.Boss(Body, Spit(), Dive(stun)) with
        {
            Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Slagcoil/Voice") },
            Behaviours = [new Summon7002Behaviour { EnemyId = World7Enemies.SootbatId, Cooldown = new("[Enemy7002]Sootbat_Cooldown") }],
            Children = [new SceneObject("Impacts") { Components = [new BossImpacts("")] }, new SceneObject("Stun") { Components = [stun] }],
        };

        return boss.Build();
    }

    /// <summary>Ploughs through the floor after the hero, and is low enough to be jumped over.</summary>
    public static SceneObject CreateTail()
    {
        SceneObject tail = (EnemyFamilies.Walker(new("SlagcoilTail", 1.1f, 1.5f) { Top = 2.1f }) with { Coins = new(1, 1), SightRange = 30 }).Build();
        // The lifetime is read while the tail is being built, with no caster to fill in a "{0}",
        // hence the full id in the key.
        tail.Add(new ApplyAutoDestroyActor { TimeDestroy = new ValueConfigSearch("[Enemy7002Tail]TimeDestroy").FloatValue });
        return tail;
    }

    private static BossSkill Spit() => new(0, "Spit", new RangeShotTask
    {
        TrackAnimation = 0,
        Bullet = BossObjects.Bullet(World7Shots.Drop, "Spit_"),
        BulletNumber = new("[{0}]Spit_Amount"),
        BulletDelayBtwShot = new("[{0}]Spit_Interval"),
        Pos = "head/muzzle",
        VFX_Name = "VFX_Enemy_Muzzle",
        Meanwhile = [new PlaySoundTask("Slagcoil/Spit")],
    });

    /// <summary>His body is harmless until he is up and awake again, because he may rise below the hero.</summary>
    private static BossSkill Dive(TaskRunner stun)
    {
        SubmergeTask submerge = new();
        // The result step compares dying actors with this task's EnemyMini, so it needs this very
        // instance, just as SurfaceTask needs the submerge that holds the absence.
        Enemy7002_Skill2_SummonTask summon = new() { EnemyId = TailId, EffectRef = "VFX_Enemy_Muzzle" };

        return new(1, "Dive",
            new ActorSetAnimationTask("dive") { AnimationCompleteToCompleteTask = true, Meanwhile = [new PlaySoundTask("Slagcoil/Dive")] },
            new SetBodyContactTask(hurts: false),
            submerge,
            summon,
            new SummonTailResultTask { SummonTask = summon, StunTask = stun, TimeOut = new("[{0}]Dive_TimeOut") },
            new SurfaceTask(submerge, stun) { BodyWidth = Body.Width, Meanwhile = [new PlaySoundTask("Slagcoil/Rise")] },
            new SetBodyContactTask(hurts: true));
    }

    /// <summary>
    /// The stun time covers only the loop, so the start and end animations come on top of it. The
    /// closing unpause matches the pause at the top and has to stay last.
    /// </summary>
    private static TaskRunner Stun() => new(
        new ActorPauseTask(),
        new PlaySoundTask("Slagcoil/Stunned"),
        new ActorSetAnimationTask("stunned/start") { AnimationCompleteToCompleteTask = true },
        new ActorWaitTask(new("[{0}]Dive_StunTime")) { Meanwhile = [new ActorSetAnimationTask("stunned/loop") { IsLoop = true }] },
        new ActorSetAnimationTask("stunned/end") { AnimationCompleteToCompleteTask = true },
        new ActorPauseTask(isPause: false));
}
