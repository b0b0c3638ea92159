using System.Numerics;

namespace Game.Battle;

/// <summary>The ordinary enemies of the Starless Throne. Each attack has a second half, so the first dodge is never the last.</summary>
internal static class World11Enemies
{
    private const string WindUp = "attack/combo_1_1";
    private const string Strike = "attack/combo_1_3";

    public static void Register(Templates templates)
    {
        Add("Enemy11021", Hollowhelm);
        Add("Enemy11022", Starmote);
        Add("Enemy11023", Gauntlet);
        Add("Enemy11024", Voidguard);

        void Add(string id, Func<EnemyTemplate> describe) => templates.Add($"Enemy/{id}", () => describe().Build());
    }

    /// <summary>Rushes at the target, then leaps back over it to where it started.</summary>
    private static EnemyTemplate Hollowhelm()
    {
        ActorJumpToTargetTask leap = new() { DurationJump = new("[{0}]LeapDuration"), Height = 3.2f };

        return EnemyFamilies.Charger(
            new("Hollowhelm", 1.4f, 1.15f) { Top = 1.6f },
            new AttackWarning() { StrikeSound = "Throne/Clank" },
            new ActorLookAtTargetTask(),
            new ActorSetAnimationTask(WindUp) { AnimationCompleteToCompleteTask = true },
            new ActorLookAtTargetTask(),
            new AimLeapHereTask(leap),
            new EnemyRushSkillTask
            {
                FacesTarget = false,
                Overshoot = new("[{0}]RushOvershoot"),
                TimeRushMax = 1.1f,
                StopsAt = new WallProbe { OffsetLeft = new(-0.5f, 0.05f), OffsetRight = new(0.5f, 0.05f), GroundCheckOffset = 0.6f },
                Meanwhile = [new ActorSetAnimationTask(Strike) { Track = 1 }],
            },
            new ActorSetAnimationTask("jump/start") { AnimationCompleteToCompleteTask = true },
            leap,
            new ActorRestTask(new("[{0}]Rest")) { Meanwhile = [new ActorSetAnimationTask("idle") { IsLoop = true }] });
    }

    /// <summary>Leaves a ring of four sparks, which waits and then hunts.</summary>
    private static EnemyTemplate Starmote() => EnemyFamilies.Flyer(
        new("Starmote", 1.1f, 1.1f) { Top = 1.4f },
        new AttackWarning("body/muzzle") { StrikeSound = "Throne/Sparks", RingSize = 2.6f, Glows = false },
        new ActorLookAtTargetTask(),
        new Enemy11002Skill1Task { CirclePrefab = World11Shots.SparkRing, Pos = "body/muzzle" },
        new ActorWaitTask(new("[{0}]CircleWait")));

    /// <summary>Flicks a whirl onto a mark, where it stays as a small whirlwind.</summary>
    private static EnemyTemplate Gauntlet() => EnemyFamilies.Shooter(
        new("Gauntlet", 1.1f, 1.3f) { FigureScale = 0.9f, Top = 2 },
        new AttackWarning("whirl/muzzle") { StrikeSound = "Throne/Flick" },
        new ActorLookAtTargetTask(),
        BossObjects.Lob("attack/combo_1", "whirl/muzzle", new(World11Shots.Whirl), radius: 0.7f),
        new ActorWaitTask(WindUpTask.FollowThrough));

    /// <summary>Sweeps sparks across the target with one gap, then aims the hole in its chest.</summary>
    private static EnemyTemplate Voidguard() => EnemyFamilies.Strong(
        new("Voidguard", 1.2f, 1.45f) { FigureScale = 0.8f, Top = 1.75f, Muzzle = new Vector2(1.1f, 0.9f) },
        new AttackWarning("staff/muzzle") { StrikeSound = "Throne/Sweep" },
        new ActorLookAtTargetTask(),
        new ActorSetAnimationTask(WindUp) { AnimationCompleteToCompleteTask = true },
        new ActorLookAtTargetTask(),
        new Enemy46AttackTask(),
        new ActorLookAtTargetTask(),
        ThroneBeam.Step("laser/start", "laser/loop", "core/muzzle"),
        new ActorSetAnimationTask("idle") { IsLoop = true },
        new ActorWaitTask(WindUpTask.FollowThrough)) with
    {
        Animation = new() { AppearAnim = "appear", AttackAnim = Strike },
        Weapon = Enemy46AttackTask.Weapon(World11Shots.WeaponSpark),
    };
}
