/*
 * Registers the boss and the lance he fires, and builds him with three skills: a gem with its
 * escort, a column of lances, and both in turn. The ColumnTop child links body and attack: it
 * rides on the boss, and the column task lowers it for each lance and then puts it back.
 */
using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>The boss of stage 20, a floating obelisk. He fires a gem with an escort, sends a column from the right wall, and later does both.</summary>
internal static class Prismarch
{
    private const string Lance = "BossObject/PrismLance";
    private const string MuzzleEffect = "VFX_Enemy_Muzzle";

    private static readonly EnemyBody Body = new("Prismarch", 1.7f, 3.6f) { Top = 4.5f, FigureScale = 0.9f };

    public static void Register(Templates templates)
    {
        templates.Add("Enemy/Enemy10002", Create);
        templates.Add(Lance, () => EnemyShots.Straight(World10Shots.Picture("lance")), isReused: true);
    }

    private static SceneObject Create()
    {
        // He floats 3 above the floor, which puts the lowest of five bullets at the hero's knees.
        SceneObject columnTop = new("ColumnTop") { LocalPosition = new Vector2(2.1f, 3.3f) };
        BossSkill ball = new(0, "Ball", ToMiddle(), Escorted("attack/combo_1"));
        BossSkill column = new(1, "Column", Column(columnTop));
        // Column is called again rather than shared, so this skill has its own column task, which
        // remembers its own start height.
        BossSkill both = new(2, "Both",
            [.. Column(columnTop), new ActorWaitTask(new("[{0}]Both_Gap")), ToMiddle(), Escorted("ball/twice")]);

        SceneObject boss = (EnemyFamilies.Boss(Body, ball, column, both) with
        {
            Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Prismarch/Voice") },
            Mover = new AirMoveHandler(),

            // He glides over the ledges without a warning.
            Contact = null,
            Children = [columnTop, new SceneObject("Impacts") { Components = [new BossImpacts("")] }],
        }).Build();

        // His tasks steer him only sideways, so nothing would lift him again if gravity pulled him
        // down.
        boss.Get<Body>().GravityFactor = 0;
        return boss;
    }

    /// <summary>
    /// Mirrors the post while the target's x is above 0: a post of 2 becomes -2. Facing stays null,
    /// so he turns to his target before he fires.
    /// </summary>
    private static MoveToPostTask ToMiddle() => new(new("[{0}]Ball_Post")) { IsOppositeTarget = true };

    private static Enemy10002RangeShot Escorted(string clip) => new()
    {
        AnimationSkill = clip,
        TrackAnimation = 0,
        Bullet = BossObjects.Bullet(World10Shots.Gem, "Ball_"),
        MiniBulletPatternTemplate = World10Shots.Escort,
        Pos = "heart",
        VFX_Name = MuzzleEffect,
        Meanwhile = [new PlaySoundTask("Prismarch/Gather")],
    };

    /// <summary>
    /// He has to face left, because the lances fly left from a point in front of him. With 5
    /// lances, a stack time of 0.1 and an interval of 0.2, the first flies 0.7 seconds after
    /// stacking begins and the last at 1.5.
    /// </summary>
    private static BaseTask[] Column(SceneObject top) =>
    [
        new MoveToPostTask(new("[{0}]Column_Post")) { Facing = -1 },
        new Enemy10002RangeShotSkill2
        {
            AnimationSkill = "column",
            TrackAnimation = 0,
            Bullet = BossObjects.Bullet(Lance, "Column_"),
            BulletNumber = new("[{0}]Column_Amount"),
            BulletDelayBtwShot = new("[{0}]Column_StackTime"),
            BulletDelayRelease = new("[{0}]Column_Interval"),
            Pos = top,
            VFX_Name = MuzzleEffect,
            Meanwhile = [new PlaySoundTask("Prismarch/Column")],
        },
    ];
}
