/*
 * Builds casters whose steps release projectiles, through a table that maps a name to a factory.
 * An entry sets up one shooting task, or a few in a row, and Walker or Flyer turns the steps into
 * a template. Most bullets come from Ball, which entries adjust with a "with" expression;
 * patterns, rings, lasers and puddles are passed to the task as templates of their own. Helper
 * methods hold what would be too long in the table or what needs a shared object.
 */
using Engine;
using Game.Battle;
using static Viewer.StepCasters;

namespace Viewer;

/// <summary>Steps that release bullets, bombs and beams themselves.</summary>
internal static class ShotSamples
{
    /// <summary>
    /// Each entry sets just the properties that matter to its task and leaves the others at the
    /// task's defaults, so a changed default also changes the sample. SheddingRing, Circle and Sun
    /// name no bullet template: the ring they are given is separate, and the bullet carries only
    /// numbers. MarkedLob runs the same task twice, with speeds of 1.5 and 1, and only the second
    /// has RunOnStart. AimedStar turns to the target before it shoots. Names must differ, since a
    /// repeated key would silently replace the earlier entry.
    /// </summary>
    public static readonly Dictionary<string, Func<EnemyTemplate>> All = new()
    {
        ["Burst"] = () => Walker(new RangeShotTask { Bullet = Ball(), Pos = "muzzle", BulletNumber = 4, VFX_Name = "VFX_Enemy_Muzzle" }),
        ["ScatterBurst"] = () => Walker(new RangeShotTask
        {
            Bullet = Ball() with { BulletSize = new("", "0.8;1.8"), BulletVelocity = new("", "5;8") },
            RunOnStart = true,
            BulletNumber = 6,
            BulletAngleZone = 20,
            BulletAngleOffset = 5,
            BulletDelayRelease = 0.3f,
        }),
        ["TrackingBone"] = TrackingBone,
        ["Throw"] = () => Walker(new RangeThrowBulletTask { Bullet = new(EnemyShots.ThrownBall) { BulletVelocity = 1.5f }, Pos = "muzzle" }),
        ["MarkedLob"] = () => Walker(
            new Boss_3_3_Skill2Task { Bullet = new(EnemyShots.ThrownBall) { BulletVelocity = 1.5f }, ShotPos = "muzzle" },
            new Boss_3_3_Skill2Task { Bullet = new(EnemyShots.ThrownBall) { BulletVelocity = 1 }, ShotPos = "muzzle", RunOnStart = true }),
        ["BigShot"] = () => Walker(new Boss_3_3_Skill1Task { Bullet = Ball() with { BulletSize = 3 }, ShotPos = "muzzle", VFX_Name = "VFX_Enemy_Muzzle" }),
        ["Chaser"] = () => Walker(new Boss_4_1_SkillTask { Bullet = Ball() with { BulletSizeRect = new("", "2;1") }, ChaseRate = 0.02f }),
        ["SheddingRing"] = () => Flyer(new Boss_3_2_SkillTask
        {
            CircleTemplate = BossObjects.SheddingRing,
            Bullet = new() { BulletReflect = 2 },
            CircleVelocity = 4,
            CircleBulletDistanceFromCenter = 1,
            CircleAmountBullet = 8,
            CircleRotateSpeed = 120,
        }),
        ["Spread"] = () => Flyer(new SpreadShotBulletTask { Bullet = Ball(), BulletNumber = 12, BulletDelayBtwShot = 0.05f }),
        ["DropObject"] = () => Flyer(new DropObjectTask { Bullet = Ball(), BulletNumber = 2 }),
        ["Replay"] = () => Walker(new RangeShotOverwriteAnimation { Bullet = Ball(), BulletNumber = 3, BulletDelayBtwShot = 0.1f }),
        ["ReplayFixAim"] = () => Flyer(new RangeShotOverwriteAnimationFixAim { Bullet = Ball(), BulletNumber = 2 }),
        ["AnimationOnly"] = () => Walker(new AnimationRequireSkillTask()),
        ["Cone"] = () => Flyer(new RangeShotConeSide { Bullet = Ball(), BulletNumber = 5, AngleBtwBulletCone = 15, VFX_Name = "VFX_Enemy_Muzzle" }),
        ["Circle"] = () => Flyer(new RangeShotCircleBulletTask
        {
            CirclePrefab = EnemyShots.Ring,
            Bullet = new() { BulletVelocity = 1 },
            SkillDependencySkill = false,
            CircleNumber = 2,
            CircleDelay = 0.8f,
            CircleNumberBullet = 8,
            CircleVelocity = 3,
            CircleRotationSpeed = 90,
        }),
        ["Fan"] = () => Flyer(new SkillTaskShotBulletAmount { Bullet = Ball(), AmountBullet = 2, Angle = 10 }),
        ["LaserColumn"] = () => Walker(new SpawnLaserTask
        {
            LaserBeamRef = EnemyShots.LaserEye,
            TotalLaser = 4,
            Offset = 1.4f,
            LaserSize = 0.6f,
            ReadyDuration = 0.8f,
            DelayTime = 0.3f,
            Duration = 1,
        }),
        ["Bomb"] = () => Flyer(new ActorDropBombTask { Bomb = new(EnemyShots.Bomb) { BulletVelocity = 6 }, ExplosionRadius = 1.5f, IsRunOnStart = true }),
        ["Poison"] = () => Flyer(Poison()),

        ["OneShot"] = () => Walker(new Enemy19SkillTask { Bullet = Ball() }),
        ["Star"] = () => Flyer(new Enemy23SkillTask { Bullet = Ball(), PatternTemplate = EnemyShots.StarOfEight }),
        ["Pattern"] = () => Walker(new SkillTaskShotPattern { Bullet = new(EnemyShots.Burr) { BulletVelocity = 4 }, PatternTemplate = EnemyShots.StarOfEight }),
        ["TwoShots"] = () => Walker(new Enemy26SkillTask { Bullet = Ball(), Bullet2Angle = -20 }),
        ["Scatter"] = () => Flyer(new Enemy27SkillTask { Bullet = Ball(), NumberBullet = 6, DelayShot = 0.12f, AngleZone = 18, MinAngleBullet = 6 }),
        ["Darts"] = () => Flyer(new Enemy28SkillTask { Bullet = Ball(), NumberBullet = 3, DelayBullet = 0.25f, BulletSizeRect = new("", "2.4;0.7") }),
        ["AimedStar"] = () => Flyer(new ActorLookAtTargetTask(), new Enemy60SkillTask { Bullet = Ball(), PatternTemplate = EnemyShots.StarOfEight }),
        ["Sun"] = () => Flyer(new SunAttackSkillTask
        {
            CircleTemplate = EnemyShots.Ring,
            Bullet = new() { BulletVelocity = 3 },
            BulletAmountPerCircular = 12,
            CircleDistance = 0.8f,
            RotateSpeedCircle = 40,
        }),
    };

    /// <summary>
    /// Makes a new bullet at each call. A "with" expression keeps what it does not name: BigShot
    /// changes the size to 3 and still flies at 6, while ScatterBurst replaces the velocity as
    /// well.
    /// </summary>
    private static SkillBullet Ball() => new(EnemyShots.Ball) { BulletVelocity = 6 };

    /// <summary>
    /// The nut is the object that the shot tracks, and it is also put in Children so that it exists
    /// on the caster. Both must refer to the same instance.
    /// </summary>
    private static EnemyTemplate TrackingBone()
    {
        SceneObject sight = EffectSamples.Nut();
        return Walker(new RangeShotTask { Bullet = Ball(), TargetTrackingBone = sight }) with { Children = [sight] };
    }

    /// <summary>
    /// Two sets of times are given, one for the puddle and one for the status it causes. The
    /// puddle's 3 at intervals of 0.3 makes about ten ticks, the status's 2 at intervals of 0.5
    /// about four. The bullet and the puddle are separate templates.
    /// </summary>
    private static ActorShotPoisonTask Poison() => new()
    {
        Bullet = new(EnemyShots.PoisonBall) { BulletVelocity = 7 },
        PoisonPrefab = EnemyShots.Puddle,
        DurationPoison = 3,
        TimeIntervalPoison = 0.3f,
        DmgPerTickPoison = 0.2f,
        DurationStatusPoison = 2,
        TimeIntervalPoisonStatus = 0.5f,
    };
}
