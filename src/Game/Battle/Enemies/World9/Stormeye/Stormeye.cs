using System.Numerics;

namespace Game.Battle;

/// <summary>The boss of stage 30, an owl that is nearly all eyes. It shakes out hail, sends feathers after the hero, and later sweeps the room with its stare.</summary>
internal static class Stormeye
{
    private static readonly Vector2 EyePlace = new(0.72f, 2.1f);
    private static readonly EnemyBody Body = new("Stormeye", 2.6f, 3) { Top = 3.8f };

    public static SceneObject Create()
    {
        SceneObject leftEye = new("LeftEye") { LocalPosition = EyePlace with { X = -EyePlace.X } };
        SceneObject rightEye = new("RightEye") { LocalPosition = EyePlace };
        SceneObject boss = (EnemyFamilies.Boss(Body, Hail(), Feathers(), Rays(leftEye, rightEye)) with
        {
            Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Stormeye/Voice") },
            Mover = new AirMoveHandler(),

            // It changes its perch without a warning.
            Contact = null,
            Children = [leftEye, rightEye, new SceneObject("Impacts") { Components = [new BossImpacts("")] }],
        }).Build();

        boss.Get<Body>().GravityFactor = 0;
        return boss;
    }

    private static BossSkill Hail() => new(0, "Hail", new SoarToPerchTask(new("[{0}]Hail_Perch")), new Enemy9003Skill1Task
    {
        TrackAnimation = 0,
        Bullet = BossObjects.Bullet(World9Shots.Hail, "Hail_"),
        BulletNumber = new("[{0}]Hail_Amount"),
        BulletDelayBtwShot = new("[{0}]Hail_Interval"),
        LowerAngle = new("[Enemy9003]Hail_LowerAngle"),
        UpperAngle = new("[Enemy9003]Hail_UpperAngle"),
        Pos = "heart",
        VFX_Name = World9Shots.MuzzleEffect,
        Meanwhile = [new PlaySoundTask("Stormeye/Hail")],
    });

    private static BossSkill Feathers() => new(1, "Feathers", new SoarToPerchTask(new("[{0}]Feathers_Perch")), new Enemy9003Skill2Task
    {
        AnimationSkill = "feathers",
        TrackAnimation = 0,
        Bullet = BossObjects.Bullet(World9Shots.Feather, "Feathers_"),
        BulletNumber = new("[{0}]Feathers_Amount"),
        BulletDelayBtwShot = new("[{0}]Feathers_Interval"),
        TimeBeforeDashToTarget = new("[Enemy9003]Feathers_RiseTime"),
        SpeedPhase2Mul = new("[Enemy9003]Feathers_DartSpeedMul"),
        Pos = "arm.back/muzzle",
        VFX_Name = World9Shots.MuzzleEffect,
        Meanwhile = [new PlaySoundTask("Stormeye/Feathers")],
    });

    private static BossSkill Rays(SceneObject leftEye, SceneObject rightEye) => new(2, "Rays",
        new SoarToPerchTask(new("[{0}]Rays_Perch")),
        new Enemy9003Skill0Task
        {
            AnimationSkill = "stare/start",
            LeftEye = leftEye,
            RightEye = rightEye,
            VFX_Name = World9Shots.MuzzleEffect,
            Meanwhile = [new PlaySoundTask("Stormeye/Rays")],
        },
        new ActorWaitTask(new("[{0}]Rays_Duration")) { Meanwhile = [new ActorSetAnimationTask("stare/loop") { IsLoop = true }] });
}
