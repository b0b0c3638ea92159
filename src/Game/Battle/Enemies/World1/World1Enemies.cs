using System.Numerics;

namespace Game.Battle;

/// <summary>The ordinary enemies of the first world. Their numbers are rows of the enemy table and of the configuration.</summary>
internal static class World1Enemies
{
    /// <summary>Seconds from a blow to the end of its animation, for steps that complete with the blow.</summary>
    private const float FollowThrough = 0.6f;

    /// <summary>The strong ones are drawn large already, and their rows enlarge them again; this keeps them below a storey.</summary>
    private const float StrongFigureScale = 0.85f;

    private const string WindUp = "attack/combo_1_1";
    private const string Strike = "attack/combo_1_3";
    private const string MuzzleEffect = "VFX_Enemy_Muzzle";

    public static void Register(Templates templates)
    {
        Add("Enemy0", Mossback);
        Add("Bloomback", Bloomback);
        Add("Enemy24", Logback);
        Add("Enemy22", Duskwing);
        Add("Enemy1", Cloverhead);
        Add("Cloverling", Cloverling);
        Add("Enemy4", Roothorn);
        Add("Enemy18", Ferntail);
        Add("Enemy16", Bellmouth);
        Add("Enemy21", Burrbelly);
        Add("Enemy17", Thornfist);
        Add("Enemy20", Ringback);
        Add("Enemy3", Slingtail);
        Add("Enemy46", Reedlung);

        void Add(string id, Func<EnemyTemplate> describe) => templates.Add($"Enemy/{id}", () => describe().Build());
    }

    private static EnemyTemplate Mossback() => EnemyFamilies.Walker(new("Mossback", 1.1f, 1.1f) { Top = 1.4f });

    /// <summary>The Mossback of supply rooms: its flower drops health.</summary>
    private static EnemyTemplate Bloomback() => EnemyFamilies.Walker(new("Bloomback", 1.1f, 1.1f) { Top = 1.85f }) with
    {
        Behaviours = [new SpawnHealthOrbOnDead { HealRateMin = new("[{0}]HealRate_Min"), HealRateMax = new("[{0}]HealRate_Max") }],
    };

    /// <summary>Levels its log at the target and fires one straight ball.</summary>
    private static EnemyTemplate Logback() => EnemyFamilies.Shooter(
        new("Logback", 1.1f, 1.25f) { Top = 1.55f },
        new AttackWarning("muzzle"),
        new ActorLookAtTargetTask(),
        new Enemy24SkillTask { Bullet = new(EnemyShots.Ball), Pos = "muzzle", VFX_Name = MuzzleEffect }) with
    {
        Behaviours = [new PointGunAtTarget()],
    };

    /// <summary>Its wings glow, then it sends a ball that follows the target but turns badly.</summary>
    private static EnemyTemplate Duskwing() => EnemyFamilies.Flyer(
        new("Duskwing", 1.1f, 0.9f) { Top = 1.3f },
        new AttackWarning("wing.front/muzzle", "wing.back/muzzle"),
        new ActorLookAtTargetTask(),
        new Enemy22SkillTask { Bullet = new(EnemyShots.HomingBall), Pos = "muzzle", VFX_Name = MuzzleEffect });

    private static EnemyTemplate Cloverhead() => EnemyFamilies.Splitter(new("Cloverhead", 1.3f, 1.25f) { Top = 1.4f }, "Cloverling");

    /// <summary>Its figure is drawn at the size of one head, so it undoes the small body size of its row.</summary>
    private static EnemyTemplate Cloverling() =>
        EnemyFamilies.Roller(new("Cloverling", 1.25f, 1.25f) { FigureScale = 1 / 0.6f, Top = 1.3f, FrontHeight = 1 });

    /// <summary>Scrapes the ground, rushes past the target, and stands with its back to it.</summary>
    private static EnemyTemplate Roothorn() => EnemyFamilies.Charger(
        new("Roothorn", 1.6f, 1.05f) { Top = 1.4f },
        new AttackWarning() { StrikeSound = "Enemy/Charge" },
        new ActorLookAtTargetTask(),
        new ActorSetAnimationTask(WindUp) { AnimationCompleteToCompleteTask = true },
        new ActorLookAtTargetTask(),
        new EnemyRushSkillTask
        {
            FacesTarget = false,
            Overshoot = new("[{0}]RushOvershoot"),
            TimeRushMax = 1.4f,
            StopsAt = new WallProbe { OffsetLeft = new(-0.5f, 0.05f), OffsetRight = new(0.5f, 0.05f), GroundCheckOffset = 0.6f },
            Meanwhile = [new ActorSetAnimationTask(Strike) { Track = 1 }],
        },
        new ActorRestTask(new("[{0}]Rest")));

    /// <summary>Opens its fern and fires a fan at where the target stood when the fern began to open.</summary>
    private static EnemyTemplate Ferntail() => EnemyFamilies.Shooter(
        new("Ferntail", 1.2f, 1.1f) { Top = 1.5f },
        new AttackWarning("frond.1/muzzle", "frond.3/muzzle", "frond.5/muzzle"),
        new ActorLookAtTargetTask(),
        new Enemy18SkillTask { Bullet = new(EnemyShots.Ball), VFX_Name = MuzzleEffect });

    /// <summary>Lets one big ball grow in front of its flower.</summary>
    private static EnemyTemplate Bellmouth()
    {
        SceneObject flower = new("Flower") { LocalPosition = new Vector2(1.2f, 1.55f) };
        return EnemyFamilies.Shooter(
            new("Bellmouth", 1.1f, 1.4f) { Top = 1.85f },
            new AttackWarning(),
            new ActorLookAtTargetTask(),
            new Enemy16MainAttack { Bullet = new(EnemyShots.BigBall), BulletShotPos = flower, ChargeTime = new("[{0}]Warning") },
            new ActorWaitTask(FollowThrough)) with
        {
            Children = [flower],
        };
    }

    private static EnemyTemplate Burrbelly() => EnemyFamilies.Runner(
        new("Burrbelly", 1.1f, 1.25f) { Top = 1.6f },
        new Enemy21DeadAction { PatternTemplate = EnemyShots.StarOfEight, Bullet = new(EnemyShots.Burr) });

    /// <summary>Swings its hoop and bowls a wheel of balls, low enough to be jumped over.</summary>
    private static EnemyTemplate Thornfist()
    {
        SceneObject fist = new("Fist") { LocalPosition = new Vector2(1, 0.85f) };
        return EnemyFamilies.Strong(
            new("Thornfist", 1.4f, 1.45f) { FigureScale = StrongFigureScale, Top = 1.65f },
            new AttackWarning("fist/muzzle") { StrikeSound = "Enemy/Throw" },
            new ActorLookAtTargetTask(),
            new Enemy17SkillTask { CircleBallTemplate = EnemyShots.Wheel, ShotPos = fist },
            new ActorWaitTask(FollowThrough)) with
        {
            Children = [fist],
        };
    }

    /// <summary>Three rings, each after the growth rings of its shell have lit up.</summary>
    private static EnemyTemplate Ringback() => EnemyFamilies.Shooter(
        new("Ringback", 1.4f, 1.4f) { Top = 1.55f },
        new AttackWarning("ring.1") { RingSize = 3, Glows = false },
        new ActorLookAtTargetTask(),
        new Enemy20SkillTask { CircleTemplate = EnemyShots.Ring });

    /// <summary>Lobs a nut whose mark shows where it will explode.</summary>
    private static EnemyTemplate Slingtail() => EnemyFamilies.Shooter(
        new("Slingtail", 1.2f, 1) { Top = 1.7f, Muzzle = new(-0.2f, 1.6f) },
        new AttackWarning("nut") { StrikeSound = "Enemy/Throw" },
        new ActorAttackNearestTargetTask(),
        new ActorWaitTask(new("[{0}]Warning")),
        new ActorWaitTask(FollowThrough)) with
    {
        Weapon = new EnemyRangeThrower
        {
            FireRate = -1,
            ThrowAngle = 62,
            BulletVelocityConfig = new("[{0}]BulletGravity"),
            ShootPatterns = [new Spread_ShootPattern()],
            BulletRefs = [EnemyShots.Nut],
        },
    };

    /// <summary>Its throat swells, then its reeds sweep across the target one shot at a time, and one of them stays silent.</summary>
    private static EnemyTemplate Reedlung() => EnemyFamilies.Strong(
        new("Reedlung", 1.3f, 1.5f) { FigureScale = StrongFigureScale, Top = 1.85f, Muzzle = new(1.2f, 0.8f) },
        new AttackWarning("reed.1/muzzle", "reed.3/muzzle", "reed.5/muzzle"),
        new ActorLookAtTargetTask(),
        new ActorSetAnimationTask(WindUp) { AnimationCompleteToCompleteTask = true },
        new ActorLookAtTargetTask(),
        new Enemy46AttackTask(),
        new ActorSetAnimationTask("idle") { IsLoop = true },
        new ActorWaitTask(FollowThrough)) with
    {
        Animation = new() { AppearAnim = "appear", AttackAnim = Strike },
        Weapon = Enemy46AttackTask.Weapon(EnemyShots.WeaponBall, MuzzleEffect),
    };
}
