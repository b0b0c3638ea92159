using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>
/// The forge's last boss: five kettles on a chain that crosses the room overhead, out through the right wall and in through
/// the left. He tips embers, spits sparks and pours slag in passing, until he overheats and hangs still.
/// </summary>
internal static class Chainwyrm
{
    private const int Kettles = 5;
    private const float KettleSpacing = 1.4f;

    /// <summary>All of him is inside a wall this far from the middle of the room.</summary>
    private const float Turnaround = 15.5f;

    public static SceneObject Create()
    {
        SceneObject[] spouts = [.. Enumerable.Range(0, Kettles).Select(i => Point((i - Kettles / 2) * KettleSpacing, 0.2f))];
        SceneObject mouth = Point(4.5f, 1);
        Enemy7003Patrol patrol = new() { LeftSide = -Turnaround, RightSide = Turnaround };
        BossSkill[] skills = [Embers(spouts), Sparks(mouth), Slag(spouts[Kettles / 2], patrol), Overheat()];

        SceneObject boss = (EnemyFamilies.Boss(new("Chainwyrm", 8, 1.9f) { Top = 1 }, skills) with
        {
            Mind = EnemyMinds.SkillsInOrderWhileMoving([.. skills.Select(skill => skill.Id)]),
            Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Chainwyrm/Voice") },
            Mover = new AirMoveHandler(),
            Contact = null,
            Behaviours = [patrol, new CruiseOverhead()],
            Children = [.. spouts, mouth, new SceneObject("Impacts") { Components = [new BossImpacts("")] }],
        }).Build();

        boss.Add(new ApplyAffixDamageReceiveHasTag { Tag = ETag.Stun, Stat = EStatMod.Percent, DmgIncrease = new("[Enemy7003]Overheat_DmgTaken") });

        // Behind the terrain, so that the walls swallow him.
        boss.FindBelow<Figure>(withInactive: true)!.DrawLayer = DrawLayers.Ground - 1;
        return boss;
    }

    private static BossSkill Embers(SceneObject[] spouts) => InPassing(0, "Embers",
        new AwaitStretchTask(-11, 5),
        WindUp("rattle", "Chainwyrm/Rattle"),
        new Enemy7003_Skill1_Task { Weapon = Weapon("Embers", World7Shots.WeaponEmber, Pouring()), DropPoints = spouts });

    private static BossSkill Sparks(SceneObject mouth) => InPassing(1, "Sparks",
        new AwaitStretchTask(-15, 0),
        WindUp("sparks/start", "Chainwyrm/Stoke"),
        new Enemy7003_Skill2_Task
        {
            Weapon = Weapon("Sparks", World7Shots.WeaponSpark, new Spread_ShootPattern(), isAimed: true),
            ShootPoint = mouth,
            Anim = "attack/combo_1",
        });

    private static BossSkill Slag(SceneObject spout, Enemy7003Patrol patrol) => InPassing(2, "Slag",
        WindUp("slag/start", "Chainwyrm/Boil"),
        new Enemy7003_Skill3_Task
        {
            Weapon = Weapon("Slag", World7Shots.WeaponSlag, Fan()),
            DropPoint = spout,
            Patrol = patrol,
            Meanwhile = [new ActorSetAnimationTask("slag/hold") { IsLoop = true }],
        },
        new ActorSetAnimationTask("slag/pour") { AnimationCompleteToCompleteTask = true });

    private static BossSkill Overheat() => InPassing(3, "Overheat",
        new AwaitStretchTask(-6, 5),
        new ActorPauseTask(),
        new ActorWaitTask(new("[{0}]Overheat_Time"))
        {
            Meanwhile = [new ActorSetAnimationTask("overheat") { IsLoop = true }, new PlaySoundTask("Chainwyrm/Overheat")],
        },
        new ActorPauseTask(isPause: false));

    /// <summary>Chainwyrm neither turns to the hero nor stops for his rest.</summary>
    private static BossSkill InPassing(int id, string name, params BaseTask[] attack) => new(id, name)
    {
        Steps = [.. attack, new ActorWaitTask(new($"[{{0}}]{name}_Rest")) { Meanwhile = [new ActorSetAnimationTask("move") { IsLoop = true }] }],
    };

    private static ActorSetAnimationTask WindUp(string clip, string sound) =>
        new(clip) { AnimationCompleteToCompleteTask = true, Meanwhile = [new PlaySoundTask(sound)] };

    private static EnemyRangeShooter Weapon(string name, string bullet, ShootPatternBase pattern, bool isAimed = false) => new()
    {
        FireRate = -1,
        FollowTarget = isAimed,
        EventTriggerShot = false,
        BulletVelocityConfig = new($"[{{0}}]{name}_BulletVelocity"),
        DamageMultiplier = new($"[{{0}}]{name}_BulletDmg"),
        ShootPatterns = [pattern],
        BulletRefs = [bullet],
        FireStartSFX = $"Chainwyrm/{name}",
    };

    private static Spread_ShootPattern Pouring() => new() { BulletSizeConfig = new("[{0}]Embers_BulletSize") };

    /// <summary>Four drops, with gaps that are wide enough for the hero by the time they reach the floor.</summary>
    private static Skill3_Enemy7003_ShootPattern Fan()
    {
        Vector2[] directions = [.. Enumerable.Range(0, 4).Select(i => GameUtility.RotationToVector(-150 + i * 40))];
        return new() { Directions = directions, Offsets = [.. directions.Select(direction => direction * 0.3f)], BulletSize = new("[{0}]Slag_BulletSize") };
    }

    private static SceneObject Point(float x, float y) => new("Spout") { LocalPosition = new Vector2(x, y) };
}
