/*
 * Registers the boss together with the shots and the effect that his attacks refer to by address,
 * and builds him from six skills. Small factories make one blow each, and Attacks combines them:
 * the first four skills use one blow, the last two reuse the same factories for a pair. In a pair
 * each blow gets its own clip, and the second plays on track 1 so that it does not take the track
 * of the first.
 */
using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The boss of stage 10. Each call of his horn is the blow of an earlier boss, whose face appears above him. Later he calls two at once.</summary>
internal static class LastHerald
{
    private const string Horn = "horn/muzzle";
    private const string Boulder = "BossObject/HeraldBoulder";
    private const string Shard = "BossObject/HeraldShard";
    private const string Wheel = "BossObject/HeraldWheel";
    private const string Drop = "BossObject/HeraldDrop";
    private const string CallEffect = "VFX_Herald_Call";

    private static readonly EnemyBody Body = new("LastHerald", 2.2f, 4) { Top = 4.9f, FigureScale = 0.9f, Muzzle = new Vector2(2.2f, 3.5f) };

    public static void Register(Templates templates)
    {
        templates.Add("Enemy/Enemy11001", Create);

        // The shots are drawn again in this world's group, so that its levels need not load three other worlds.
        BossObjects.AddSheddingRing(templates, Wheel, "BossObject/HeraldBell", "world11-shots/bell");
        // HurlBoulder hands the same radius row to its lob, so a change to that row reaches both
        // the throw and the burst. The burst finds its shards by address, so Shard has to be
        // registered as well.
        Add(Boulder, () => EnemyShots.Lobbed("world11-shots/boulder", 0.4f, BurstOnHit.WithShards(Shard, new("[{0}]Boulder_Radius"))));
        Add(Shard, () => EnemyShots.Straight(EnemyShots.Spinning("world11-shots/shard", 500)));
        Add(Drop, () => EnemyShots.Pointing(EnemyShots.Picture("world11-shots/drop")));
        BattleEffects.Add(templates, CallEffect, BossEffects.Strum);

        void Add(string address, Func<SceneObject> build) => templates.Add(address, build, isReused: true);
    }

    private static SceneObject Create() => (EnemyFamilies.Boss(Body, Attacks()) with
    {
        Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Herald/Voice") },
        Children = [new SceneObject("Impacts") { Components = [new BossImpacts("")] }],
    }).Build();

    /// <summary>
    /// The two pairs are built differently. Boulder and wheel stand side by side in one Call, while
    /// the drops are passed into the beam as what happens meanwhile. Both skills with a beam end by
    /// clearing the animation tracks; the others do not.
    /// </summary>
    private static BaseSkill[] Attacks() =>
    [
        new BossSkill(0, "Boulder", Walk(), Call("Boulder", HurlBoulder("attack/combo_1")), new ActorWaitTask(WindUpTask.FollowThrough)),
        new BossSkill(1, "Wheel", Call("Wheel", TollWheel("call/wheel"))),
        new BossSkill(2, "Drops", Walk(), Call("Drops", SendDrops("call/drops"))),
        new BossSkill(3, "Laser", FireBeam("call/laser", new PlaySoundTask("Herald/Laser")), new ActorClearTracksTask()),
        new BossSkill(4, "BoulderAndWheel", Call("Duet", HurlBoulder("duet/boulder"), TollWheel("duet/wheel", track: 1))),
        new BossSkill(5, "DropsAndLaser", FireBeam("duet/laser", Call("Duet", SendDrops("duet/drops", track: 1))), new ActorClearTracksTask()),
    ];

    private static ApproachTargetTask Walk() => new() { Distance = new("[{0}]Walk_Distance"), LongestWalk = new("[{0}]Walk_Time") };

    /// <summary>
    /// The fanfare is one more parallel step, so it sounds along with the blows instead of delaying
    /// them. Its name completes the sound's address: "Duet" plays "Herald/Duet".
    /// </summary>
    private static ParallelTask Call(string fanfare, params BaseTask[] blows) => new([new PlaySoundTask($"Herald/{fanfare}"), .. blows]);

    private static Boss_3_3_Skill2Task HurlBoulder(string clip) =>
        BossObjects.Lob(clip, Horn, BossObjects.Bullet(Boulder, "Boulder_"), new("[{0}]Boulder_Radius"));

    /// <summary>
    /// The ring comes from CircleTemplate, and the bullet only brings the rows that start with
    /// "Wheel_". Track 0 suits a lone wheel; the duet passes 1.
    /// </summary>
    private static Boss_3_2_SkillTask TollWheel(string clip, int track = 0) => new()
    {
        AnimationSkill = clip,
        TrackAnimation = track,
        CircleTemplate = Wheel,
        ShotPos = Horn,
        Bullet = BossObjects.Bullet("", "Wheel_"),
        VFX_Name = CallEffect,
    };

    /// <summary>
    /// The copy changes only the row for the size, and keeps the address and the other rows of the
    /// "Drops_" bullet. No fire point is set here, unlike for the blows that leave the horn.
    /// </summary>
    private static Boss_4_1_SkillTask SendDrops(string clip, int track = 0) => new()
    {
        AnimationSkill = clip,
        TrackAnimation = track,
        Bullet = BossObjects.Bullet(Drop, "Drops_") with { BulletSizeRect = new("[{0}]Drops_BulletShape") },
        ChaseRate = new("[{0}]Drops_ChaseRate"),
        VFX_Name = CallEffect,
    };

    /// <summary>
    /// The step passed as meanwhile belongs to the beam's own step: a plain sound for the lone
    /// laser, a whole Call with drops for the duet.
    /// </summary>
    private static LaserAttackTask FireBeam(string clip, BaseTask meanwhile) => ThroneBeam.Step(clip, "call/hold", Horn, meanwhile);
}
