/*
 * Registers the templates of a tower boss, his jar minion, his ball and his gate, and assembles
 * the boss from three skills. Create builds the marker for the middle of the wall first, then
 * hangs the ball places under it, and hands both to the wall skill. The wall and the stream fire
 * the same pooled ball template, but read their numbers under different prefixes. The jars fire it
 * too.
 */
using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The tower's pharaoh. He raises jars on the ledges, sends a wall of balls out of a gate of sand, and later sweeps a stream from his staff.</summary>
internal static class Sunscarab
{
    private const string Jar = "MaskedJar";
    private const string Sun = "BossObject/SunBall";
    private const string Gate = "BossObject/SandGate";
    /// <summary>
    /// The wall skill pairs rows with the waits in Wall_TimeAppear and stops at the shorter list,
    /// so that value needs three waits for the whole wall to appear. With two, the third row is
    /// left out.
    /// </summary>
    private const int Rows = 3;
    private const int BallsInRow = 4;
    private const float BallPitch = 0.55f;

    /// <summary>The middle of the wall. It is low enough to be jumped over.</summary>
    private static readonly Vector2 WallPlace = new(3.1f, 1.3f);

    public static void Register(Templates templates)
    {
        for (int floor = 1; floor <= TowerBossesFeature.FloorsPerBoss; floor++)
            templates.Add($"Enemy/Pharaoh{floor}", Create);
        templates.Add($"Enemy/{Jar}", CreateJar);
        templates.Add(Sun, static () => EnemyShots.Straight(EnemyShots.Spinning("tower-objects/sun", 240)), isReused: true);
        // The gate is reused, and it opens afresh each time because SandGate restarts its clock
        // when it is enabled. It is drawn one layer above the enemies.
        templates.Add(Gate, static () => new SceneObject { Components = [new SandGate { DrawLayer = DrawLayers.Enemies + 1 }] }, isReused: true);
    }

    private static SceneObject Create()
    {
        SceneObject middle = new("Wall") { LocalPosition = WallPlace };
        // The array makes the rows once. RowAt adds children to the middle as it runs, so running
        // it again for the same boss would double the ball places.
        BulletRow[] rows = [.. Enumerable.Range(0, Rows).Select(row => RowAt(middle, row))];
        EnemyTemplate boss = EnemyFamilies.Boss(new("Sunscarab", 2.2f, 3.5f) { Top = 5 }, Jars(), Wall(middle, rows), Stream()) with
        {
            Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Sunscarab/Voice") },
            Children = [middle, new SceneObject("Impacts") { Components = [new BossImpacts("summon", "staff")] }],
        };
        return boss.Build();
    }

    /// <summary>
    /// Offsets are centred on the middle and scaled by the pitch. Row 0 lies at x = (1 - 0) * 0.55
    /// = 0.55, row 1 at 0 and row 2 at -0.55, so the row farthest out appears first. The four balls
    /// of a row lie at y = -0.825, -0.275, 0.275 and 0.825.
    /// </summary>
    private static BulletRow RowAt(SceneObject middle, int row) => new(
    [
        .. from ball in Enumerable.Range(0, BallsInRow)
           let place = new Vector2((Rows - 1) / 2f - row, ball - (BallsInRow - 1) / 2f) * BallPitch
           select middle.Add(new SceneObject("Ball") { LocalPosition = place }),
    ]);

    /// <summary>
    /// The condition and the cast use one task instance, because it remembers which spawn points
    /// are taken. The summoning comes after the raising animation and completes at once, while the
    /// jars are still arriving.
    /// </summary>
    private static BossSkill Jars()
    {
        BT_PharaohSkill1 summon = new() { SummonedId = Jar };
        ActorSetAnimationTask raise = new("summon") { AnimationCompleteToCompleteTask = true, Meanwhile = [new PlaySoundTask("Sunscarab/Command")] };
        return new(0, "Jars", raise, summon) { Condition = summon.HasRoom };
    }

    /// <summary>
    /// The middle serves as the place of the gate and as the origin of the launch angle. All balls
    /// take that one angle, so the wall keeps its shape in flight.
    /// </summary>
    private static BossSkill Wall(SceneObject middle, BulletRow[] rows) => new(1, "Wall", new BT_PharaohSkill2
    {
        TrackAnimation = 0,
        Bullet = BossObjects.Bullet(Sun, "Wall_"),
        Pos = middle,
        ListPos = rows,
        Portal = Gate,
        RowSound = "Sunscarab/Row",
        LaunchSound = "Sunscarab/Wall",
        Meanwhile = [new PlaySoundTask("Tower/Sand")],
    });

    /// <summary>
    /// The shots are timed by Stream_Gap and not by animation events, so the loop animation simply
    /// runs beside them. The task object keeps the sweep's angle between casts.
    /// </summary>
    private static BossSkill Stream() => new(2, "Stream",
        new ActorSetAnimationTask("stream/start") { AnimationCompleteToCompleteTask = true, Meanwhile = [new PlaySoundTask("Sunscarab/Charge")] },
        new BT_PharaohSkill3
        {
            RunOnStart = true,
            Bullet = BossObjects.Bullet(Sun, "Stream_"),
            BulletNumber = new("[{0}]Stream_BulletNumber"),
            BulletDelayBtwShot = new("[{0}]Stream_Gap"),
            Pos = "staff.tip",
            VFX_Name = "VFX_Enemy_Muzzle",
            ShotSound = "Sunscarab/Row",
            Meanwhile = [new ActorSetAnimationTask("stream/loop") { IsLoop = true }],
        },
        new ActorSetAnimationTask("stream/end") { AnimationCompleteToCompleteTask = true });

    /// <summary>Its body is harmless, because it may rise below the hero.</summary>
    private static SceneObject CreateJar()
    {
        EnemyTemplate jar = EnemyFamilies.Shooter(
            new("MaskedJar", 0.95f, 1.35f) { Top = 1.75f },
            new AttackWarning("muzzle"),
            new ActorLookAtTargetTask(),
            new RangeShotTask { Bullet = new(Sun), Pos = "muzzle", VFX_Name = "VFX_Enemy_Muzzle" });
        return (jar with { Contact = null, SightRange = 30, Coins = new(1, 1) }).Build();
    }
}
