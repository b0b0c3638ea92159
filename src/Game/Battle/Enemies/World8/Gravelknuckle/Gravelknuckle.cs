/*
 * Registers the boss, his fist and his shard wheel, which find each other by address. The wheels
 * are an ordinary skill: he walks up to the target, then releases them. The fists come from a
 * behaviour that keeps its own timer beside the skills, so both can be in the air together.
 */
using Game.Core;

namespace Game.Battle;

/// <summary>The barrow's second boss, an urn. Wheels of shards roll out from under his lid, and all the while his fists fall from the sky.</summary>
internal static class Gravelknuckle
{
    private const string Wheel = "BossObject/ShardWheel";
    private const string Fist = "BossObject/SkyFist";

    public static void Register(Templates templates)
    {
        templates.Add("Enemy/Enemy8002", Create);
        // Fists are reused, so PunchFromSkyBehaviour sets size, damage and landing height again at
        // each release.
        templates.Add(Fist, CreateFist, isReused: true);
        BossObjects.AddSheddingRing(templates, Wheel, "BossObject/UrnShard", "world8-shots/shard");
    }

    private static SceneObject Create() => (EnemyFamilies.Boss(new("Gravelknuckle", 2.3f, 2.5f) { Top = 4.4f }, Wheels()) with
    {
        Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Gravelknuckle/Voice") },
        Behaviours = [new PunchFromSkyBehaviour { PunchTemplate = Fist, Animation = "punch", WarningSound = "Gravelknuckle/Fist" }],
        Children = [new SceneObject("Impacts") { Components = [new BossImpacts("")] }],
    }).Build();

    private static BossSkill Wheels() => new(0, "Wheels",
        new ApproachTargetTask { Distance = new("[{0}]Wheels_Distance"), LongestWalk = new("[{0}]Wheels_Walk") },
        new Enemy8002Skill2
        {
            TrackAnimation = 0,
            CircleTemplate = Wheel,
            ShotPos = "heart",
            Bullet = BossObjects.Bullet("", "Wheels_"),
            Meanwhile = [new PlaySoundTask("Gravelknuckle/Wheels")],
        });

    /// <summary>
    /// Since it passes walls, the fist ends itself by comparing its height with LandingHeight. The
    /// radius is the constant that the marker's width and the landing test also use.
    /// </summary>
    private static SceneObject CreateFist() =>
        EnemyShots.Shot(new SkyFist(), new AutoMoveObjectDirect(), EnemyShots.Picture("world8-shots/fist"), SkyFist.Radius, passesWalls: true);
}
