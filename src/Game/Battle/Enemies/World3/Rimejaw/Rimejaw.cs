/*
 * Builds the boss, its two projectiles and its two effects, and registers them under string
 * addresses through which the skills later refer to them. The first skill sneezes a ball, the
 * second walks up and lobs shells, and the third chains a sneeze, a configured wait and a run of
 * shells. Both sneezes fire from one snout object that is also a child of the boss. The helpers
 * that build the tasks are shared, so a change to one of them reaches two skills.
 */
using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The boss of stage 30. It sneezes a great ball from wall to wall and lobs shells onto marks; later it does both at once.</summary>
internal static class Rimejaw
{
    private const string Ball = "BossObject/IceBall";
    private const string Shell = "BossObject/IceShell";
    private const string SneezeEffect = "VFX_Rimejaw_Sneeze";
    private const string MortarEffect = "VFX_Rimejaw_Mortar";
    private const float BallSeconds = 14;
    private const float Elevation = 62;

    public static void Register(Templates templates)
    {
        templates.Add("Enemy/Enemy3003", Create);
        templates.Add(Ball, ReboundingBall, isReused: true);
        templates.Add(Shell, LobbedShell, isReused: true);
        BattleEffects.Add(templates, SneezeEffect, () => BattleEffects.Burst(ElementShades.Frost, 1.6f), "Rimejaw/Sneeze");
        BattleEffects.Add(templates, MortarEffect, () => BattleEffects.Explosion(0.7f, ElementShades.Frost), "Rimejaw/Mortar");
    }

    private static SceneObject Create()
    {
        // As high as the hero's middle, so that the ball flies level at a hero on the floor.
        SceneObject snout = new("Snout") { LocalPosition = new Vector2(1, 0.94f) };
        BossSkill ball = new(0, "Ball", Sneeze(snout));
        // The steps run in order. A ball can live for 14 seconds, far beyond the step that fires
        // it, so the shells can fall while it is still rebounding if Barrage_Delay stays well
        // below that.
        BossSkill barrage = new(2, "Barrage", Sneeze(snout), new ActorWaitTask(new("[{0}]Barrage_Delay")), Barrage());

        return (EnemyFamilies.Boss(new("Rimejaw", 3.2f, 2.5f) { Top = 4.2f }, ball, Lobs(), barrage) with
        {
            Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Rimejaw/Voice") },
            Children = [snout, new SceneObject("Impacts") { Components = [new BossImpacts("attack/combo_1", "arm.front")] }],
        }).Build();
    }

    private static Boss_3_3_Skill1Task Sneeze(SceneObject snout) => new()
    {
        Bullet = BossObjects.Bullet(Ball, "Ball_"),
        ShotPos = snout,
        VFX_Name = SneezeEffect,
        Meanwhile = [new PlaySoundTask("Rimejaw/Inhale")],
    };

    /// <summary>
    /// The loop turns to the target before each lob, so a hero who runs past the boss between two
    /// shells is still followed.
    /// </summary>
    private static BossSkill Lobs() => new(1, "Lob",
        new ApproachTargetTask { Distance = new("[{0}]Lob_WalkDistance"), LongestWalk = new("[{0}]Lob_WalkTime") },
        new ActorSetAnimationTask("mortar/start") { AnimationCompleteToCompleteTask = true, Meanwhile = [new PlaySoundTask("Rimejaw/Crank")] },
        new LoopTask { TotalLoop = new("[{0}]Lob_Amount"), DelayTime = new("[{0}]Lob_Interval"), Tasks = [new ActorLookAtTargetTask(), Lob(runOnStart: false)] });

    /// <summary>These shells do not wait for an animation: their marks are the warning, and the mortar only kicks.</summary>
    private static LoopTask Barrage() => new()
    {
        TotalLoop = new("[{0}]Barrage_Amount"),
        DelayTime = new("[{0}]Barrage_Interval"),
        Tasks = [Lob(runOnStart: true), new ActorSetAnimationTask("mortar/kick") { Track = 5 }],
    };

    /// <summary>
    /// Lobs and barrage share the Lob_ bullet settings and Lob_Radius; only their amount and
    /// interval have separate keys. With runOnStart false, the shot waits for its animation.
    /// </summary>
    private static Boss_3_3_Skill2Task Lob(bool runOnStart) => new()
    {
        AnimationSkill = "mortar",
        RunOnStart = runOnStart,
        Bullet = BossObjects.Bullet(Shell, "Lob_"),
        ShotPos = "muzzle",
        Elevation = Elevation,
        GroundMask = Layers.Solid,
        MarkRadius = new("[{0}]Lob_Radius"),
        VFX_Name = MortarEffect,
    };

    private static SceneObject ReboundingBall()
    {
        SceneObject ball = EnemyShots.Straight(Spinning("world3-shots/boulder"), radius: 0.8f);
        ball.Add(new HitActionBounceObject { MaxReflect = new("[{0}]Ball_Rebounds"), BounceLayer = Layers.Ground | Layers.Barrier });
        ball.Add(new HitActionPlaySound("Rimejaw/Rebound"));
        // The ball already carries an AutoDestroyObject from EnemyShots.Straight, and only its
        // time is changed here. It removes a ball that has not used up its rebounds.
        ball.Get<AutoDestroyObject>().TimeDestroy = BallSeconds;
        return ball;
    }

    private static SceneObject LobbedShell()
    {
        SceneObject shell = EnemyShots.Shot(new BulletSimpleDamageObject(), new BulletMovePhysicsHandler(), Spinning("world3-shots/shell"), radius: 0.36f);
        shell.Add(new Body());
        shell.Add(new LandsOnPlatforms());
        return shell;
    }

    private static SceneObject Spinning(string sprite) => EnemyShots.Spinning(sprite, 280);
}
