/*
 * Registers the boss, the small balls it splits into, its rolling snowball and two effects. One
 * skill repeats a marked hop with a shock, and the other leaps away and bowls. In both, a task
 * that prepares a jump is handed the same jump object that runs after it, so these steps must keep
 * their order and share the instance. The balls left at its death are built by
 * World3Enemies.Hopper and so behave like the ordinary hoppers.
 */
using Game.Visuals;

namespace Game.Battle;

/// <summary>The boss of stage 10. It hops and bowls in threes, and when it falls its three balls go on hopping.</summary>
internal static class Snowstack
{
    private const string BallId = "Enemy3001Ball";
    private const string Snowball = "BossObject/Snowball";
    private const string BowlEffect = "VFX_Snowstack_Bowl";
    private const string SplitEffect = "VFX_Snowstack_Split";
    private const string Grounding = "jump/grounding";
    private const float HopHeight = 3.4f;
    private const float SnowballRadius = 0.42f;

    private static readonly EnemyBody Body = new("Snowstack", 1.9f, 3.8f) { Top = 4.8f };

    public static void Register(Templates templates)
    {
        templates.Add("Enemy/Enemy3001", Create);
        // The template's address has the prefix "Enemy/", while the split below names the bare id.
        // Both come from BallId, so that they cannot drift apart.
        templates.Add($"Enemy/{BallId}", () => World3Enemies.Hopper(new("Snowball", 1.25f, 1.25f) { Top = 1.3f }).Build());
        templates.Add(Snowball, RollingSnowball, isReused: true);
        BattleEffects.Add(templates, BowlEffect, () => BattleEffects.Splash(ElementShades.Frost), "Snowstack/Bowl");
        BattleEffects.Add(templates, SplitEffect, () => BattleEffects.Explosion(2, ElementShades.Frost), "Snowstack/Split");
    }

    private static SceneObject Create()
    {
        SpawnEnemyByDeadState split = new() { IdEnemy = BallId, NumberChild = new("[{0}]Split_Amount"), HpChild = new("[{0}]Split_Hp"), VFX = SplitEffect };
        // Kept in a variable because the dead state is appended to the states the family supplies;
        // a plain list in its place would drop those.
        EnemyTemplate boss = EnemyFamilies.Boss(Body, Hops(), Bowl());

        return (boss with
        {
            Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Snowstack/Voice") },
            States = [.. boss.States, new ActorDeadState { ListStateEnterCallback = [split] }],
            Children = [new SceneObject("Impacts") { Components = [new BossImpacts(Grounding, "base")] }],
        }).Build();
    }

    /// <summary>Its body does not hurt on the way, so that the marked shocks are the only danger.</summary>
    private static BossSkill Hops()
    {
        ActorJumpToTargetTask flight = new() { DurationJump = new("[{0}]Hop_Duration"), Height = HopHeight };
        GroundShockTask shock = new() { Animation = Grounding, Radius = new("[{0}]Hop_Radius"), Dmg = new("[{0}]Hop_Dmg") };
        // The mark takes the very flight and radius that the jump and the shock use, so that the
        // warning agrees with the blast.
        MarkLandingTask mark = new(flight, shock.Radius) { BodyWidth = Body.Width, Meanwhile = [new PlaySoundTask("Snowstack/Hop")] };

        return new(0, "Hop",
            new ActorSetAnimationTask("jump/start") { AnimationCompleteToCompleteTask = true, Meanwhile = [new PlaySoundTask("Snowstack/Creak")] },
            new SetBodyContactTask(hurts: false),
            new LoopTask { TotalLoop = new("[{0}]Hop_Amount"), Tasks = [mark, flight, shock] },
            new ActorWaitTask(new("[{0}]Hop_Grace")),
            new SetBodyContactTask(hurts: true));
    }

    /// <summary>It first leaps away: the hops have ended next to the hero, who needs a moment to see each ball coming.</summary>
    private static BossSkill Bowl()
    {
        // AimLeapAwayTask sets the landing point of this object before it runs. With a distance of
        // 6, a target at x = 4 gives 4 - 6 = -2, and one at x = -4 gives 2.
        ActorJumpToTargetTask retreat = new() { DurationJump = new("[{0}]Bowl_LeapDuration"), Height = HopHeight };

        return new(1, "Bowl",
            new AimLeapAwayTask(retreat, new("[{0}]Bowl_Distance")) { Meanwhile = [new PlaySoundTask("Snowstack/Hop")] },
            new SetBodyContactTask(hurts: false),
            retreat,
            new ActorSetAnimationTask(Grounding) { AnimationCompleteToCompleteTask = true },
            new SetBodyContactTask(hurts: true),
            new ActorLookAtTargetTask(),
            new BowlTask
            {
                Bullet = BossObjects.Bullet(Snowball, "Bowl_"),
                VFX_Name = BowlEffect,
                Meanwhile = [new PlaySoundTask("Snowstack/Pack")],
            });
    }

    private static SceneObject RollingSnowball()
    {
        SceneObject picture = EnemyShots.Spinning("world3-shots/snowball", 600);
        SceneObject ball = EnemyShots.Straight(picture, SnowballRadius);
        // The hit shape and the rolling height use the same radius: at scale 1 the centre is kept
        // 0.42 + 0.05 = 0.47 above the floor. Snowballs are reused, so RollsOnGround clears its
        // fall speed whenever it is enabled.
        ball.Add(new RollsOnGround(SnowballRadius));
        return ball;
    }
}
