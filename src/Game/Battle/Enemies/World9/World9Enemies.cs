namespace Game.Battle;

/// <summary>The ordinary enemies of Stormcrown.</summary>
internal static class World9Enemies
{
    public const string HailhelmId = "Enemy9023";

    public static void Register(Templates templates)
    {
        templates.Add("Enemy/Enemy9021", () => Lancelet().Build());
        templates.Add("Enemy/Enemy9022", () => Vanewing().Build());
        templates.Add($"Enemy/{HailhelmId}", () => Hailhelm().Build());
        templates.Add("Enemy/Enemy9024", () => Squallknight().Build());
    }

    /// <summary>Shows its lane, dashes along it, and stands out of breath.</summary>
    private static EnemyTemplate Lancelet()
    {
        SceneObject feet = new("Feet");
        DashToTargetTask dash = new()
        {
            LookAhead = 0.6f,
            Meanwhile = [new DashStrikeTask { Reach = 1.6f }, new PlaySoundTask("Stormcrown/Dash"), new ActorSetAnimationTask("dash") { IsLoop = true }],
        };

        return EnemyFamilies.Charger(
            new("Lancelet", 1.2f, 1.2f) { Top = 1.7f },
            new AttackWarning(),
            new ChargeFindDirectionTargetHorizontalTask { ChargeHolder = feet, Meanwhile = [new ActorSetAnimationTask("attack/combo_1_1")] },
            new SetBodyContactTask(hurts: false),
            dash,
            new ActorStopMovementTask(),
            new ActorRestTask(new("[{0}]Rest")) { Meanwhile = [new ActorSetAnimationTask("pant") { IsLoop = true }] },
            new SetBodyContactTask(hurts: true),
            new ActorSetAnimationTask("idle") { IsLoop = true }) with
        {
            Children = [feet],
        };
    }

    /// <summary>Throws the arrow of its vane, which comes back from whatever it strikes.</summary>
    private static EnemyTemplate Vanewing() => EnemyFamilies.Flyer(
        new("Vanewing", 1.05f, 1) { Top = 1.6f },
        new AttackWarning("vane/muzzle") { StrikeSound = "Stormcrown/Vane" },
        new ActorLookAtTargetTask(),
        new RangeShotTask { Bullet = new(World9Shots.Vane), Pos = "vane/muzzle", VFX_Name = World9Shots.MuzzleEffect });

    /// <summary>Its hailstones rise out of its helmet, then dart at the target from above any cover.</summary>
    private static EnemyTemplate Hailhelm() => EnemyFamilies.Shooter(
        new("Hailhelm", 1.15f, 1.3f) { Top = 1.85f },
        new AttackWarning("helm/muzzle") { StrikeSound = "Stormcrown/Hail" },
        new ActorLookAtTargetTask(),
        new Enemy9003Skill2Task
        {
            Bullet = new(World9Shots.Hail),
            Pos = "helm/muzzle",
            VFX_Name = World9Shots.MuzzleEffect,
            TimeBeforeDashToTarget = new("[Enemy9023]RiseTime"),
            SpeedPhase2Mul = new("[Enemy9023]DartSpeedMul"),
        });

    /// <summary>Throws a cone of knives to both sides, so jumping over it is no escape.</summary>
    private static EnemyTemplate Squallknight() => EnemyFamilies.Strong(
        new("Squallknight", 1.25f, 1.45f) { FigureScale = 0.85f, Top = 2 },
        new AttackWarning("arm.front/muzzle", "arm.back/muzzle") { StrikeSound = "Stormcrown/Knives" },
        new ActorLookAtTargetTask(),
        new DoubleThrowKnife9001Skill1 { TrackAnimation = 5, Bullet = new(World9Shots.Knife), Pos = "arm.back/muzzle", Pos2 = "arm.front/muzzle", VFX_Name = World9Shots.MuzzleEffect });
}
