using Game.Core;

namespace Game.Battle;

/// <summary>The ordinary enemies of the Cogwork Vaults. Each waits for the beat before it attacks.</summary>
internal static class World5Enemies
{
    private const string WindUp = "attack/combo_1_1";
    private const string Strike = "attack/combo_1_3";
    private const string MuzzleEffect = "VFX_Enemy_Muzzle";

    /// <summary>Seconds from a blow to the end of its animation.</summary>
    private const float FollowThrough = 0.6f;

    public static void Register(Templates templates)
    {
        templates.Add("Enemy/Enemy5021", () => Springheel().Build());
        templates.Add("Enemy/Enemy27", () => Rivetgun().Build());
        templates.Add("Enemy/Enemy5", () => Tickbolt().Build());
        templates.Add("Enemy/EnemySun", () => Dynamo().Build());
    }

    /// <summary>Winds itself up and leaps to where the target stood. Its body hurts again when it has landed on its mark.</summary>
    private static EnemyTemplate Springheel()
    {
        EnemyBody body = new("Springheel", 1.1f, 1.3f) { Top = 1.6f };
        ActorJumpToTargetTask leap = new() { DurationJump = new("[{0}]LeapDuration"), Height = 3 };
        return EnemyFamilies.Shooter(
            body,
            new AttackWarning("key") { Glows = false },
            new AwaitBeatTask(),
            new ActorLookAtTargetTask(),
            new ActorSetAnimationTask(WindUp) { AnimationCompleteToCompleteTask = true },
            new MarkLandingTask(leap, body.Width) { BodyWidth = body.Width, Meanwhile = [new PlaySoundTask("Springheel/Leap")] },
            new SetBodyContactTask(hurts: false),
            leap,
            new SetBodyContactTask(hurts: true),
            new ActorSetAnimationTask("jump/grounding") { AnimationCompleteToCompleteTask = true });
    }

    /// <summary>Spins its drum and rattles off a scattered burst.</summary>
    private static EnemyTemplate Rivetgun() => EnemyFamilies.Shooter(
        new("Rivetgun", 1.1f, 1.4f) { Top = 1.65f, Muzzle = new(0.7f, 1.1f) },
        new AttackWarning("muzzle") { StrikeSound = "Rivetgun/Burst" },
        new AwaitBeatTask(),
        new ActorLookAtTargetTask(),
        new Enemy27SkillTask { Bullet = new(World5Shots.Rivet), VFX_Name = MuzzleEffect }) with
    {
        Behaviours = [new PointGunAtTarget()],
    };

    /// <summary>Its line follows the target and locks; then one fast bolt flies along it.</summary>
    private static EnemyTemplate Tickbolt() => EnemyFamilies.Shooter(
        new("Tickbolt", 1.1f, 1.7f) { FigureScale = 0.9f, Top = 1.85f, Muzzle = new(0.2f, 1.3f) },
        new AttackWarning("muzzle") { StrikeSound = "" },
        new AwaitBeatTask(),
        new ActorAimTask
        {
            AimTime = new("[{0}]AimTime"),
            TotalTime = new("[{0}]Warning"),
            Meanwhile = [new ActorSetAnimationTask(WindUp), new PlaySoundTask("Tickbolt/Aim")],
        },
        new ActorNormalAttackTask(),
        new ActorSetAnimationTask("idle") { IsLoop = true },
        new ActorWaitTask(FollowThrough)) with
    {
        Animation = new() { AppearAnim = "appear", AttackAnim = Strike },
        Behaviours = [new PointGunAtTarget()],
        Weapon = new EnemyRangeShooter
        {
            FireRate = -1,
            FollowTarget = false,
            EventTriggerShot = false,
            BulletVelocityConfig = new("[{0}]BulletVelocity"),
            ShootPatterns = [new Spread_ShootPattern()],
            BulletRefs = [World5Shots.Bolt],
            FireSFXs = ["Tickbolt/Shoot"],
            MuzzleEffectRef = MuzzleEffect,
        },
    };

    /// <summary>The strong one. It floats, and sends out a ring of sparks on every second beat.</summary>
    private static EnemyTemplate Dynamo() => EnemyFamilies.Flyer(
        new("Dynamo", 1.2f, 1.2f) { FigureScale = 0.9f, Top = 1.5f },
        new AttackWarning("body") { RingSize = 4, Glows = false, StrikeSound = "Dynamo/Ring" },
        new AwaitBeatTask(every: 2),
        new ActorSetAnimationTask(WindUp) { AnimationCompleteToCompleteTask = true },
        new SunAttackSkillTask { CircleTemplate = World5Shots.SparkRing, Pos = "body" },
        new ActorSetAnimationTask(Strike) { AnimationCompleteToCompleteTask = true }) with
    {
        Actor = new EnemyFlyNormal { SoundData = EnemySounds.Strong },
        Coins = new(6, 8),
    };
}
