using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The ordinary enemies of the barrow.</summary>
internal static class World8Enemies
{
    private const string WispId = "Enemy8022";
    private const string Spark = "EnemyShot/WispSpark";
    private const float SweepReach = 3;

    public static void Register(Templates templates)
    {
        templates.Add("Enemy/Enemy8021", () => Urnling().Build());
        templates.Add($"Enemy/{WispId}", () => Wisp().Build());
        templates.Add("Enemy/Enemy8023", () => Lampeye().Build());
        templates.Add("Enemy/Enemy8024", () => Pallbearer().Build());
        World8Shots.Add(templates, Spark, "spark");
    }

    /// <summary>Breaks into Wisps, which are weaker than those that come by themselves.</summary>
    private static EnemyTemplate Urnling() => EnemyFamilies.Walker(new("Urnling", 1.15f, 1.25f) { Top = 1.6f }) with
    {
        Behaviours = [new SpawnAllyOnDead { SpawnId = WispId, Total = new("[{0}]SplitCount"), DependHpOnParent = true, HpChild = new("[{0}]SplitHealth") }],
    };

    /// <summary>Fires one spark, goes out, and lights up elsewhere.</summary>
    private static EnemyTemplate Wisp() => EnemyFamilies.Flyer(
        new("Wisp", 0.95f, 1) { Top = 1.5f },
        new AttackWarning("muzzle"),
        new ActorLookAtTargetTask(),
        new RangeShotTask { Bullet = new(Spark), Pos = "muzzle", VFX_Name = "VFX_Enemy_Muzzle" },
        new ActorSetAnimationTask("vanish") { AnimationCompleteToCompleteTask = true, Meanwhile = [new PlaySoundTask("Barrow/Blink")] },
        new TeleportTask { DelayToTeleport = 0 },
        new ActorSetAnimationTask("appear") { AnimationCompleteToCompleteTask = true },
        new ActorSetAnimationTask("idle") { IsLoop = true });

    /// <summary>Opens the shutter of its lantern. A line follows the target and locks, then a thin beam fires along it.</summary>
    private static EnemyTemplate Lampeye() => EnemyFamilies.Shooter(
        new("Lampeye", 1.1f, 1.35f) { Top = 2 },
        new AttackWarning("lantern/muzzle") { StrikeSound = "Barrow/Shutter" },
        new ActorLookAtTargetTask(),
        World8Shots.Beam("", "lantern/muzzle", "attack/combo_1", "stare"),
        new ActorSetAnimationTask("idle") { IsLoop = true });

    /// <summary>Follows a target on its storey, marks the ground in front of it, and sweeps that with its coffin lid.</summary>
    private static EnemyTemplate Pallbearer()
    {
        SceneObject feet = new("Feet") { LocalPosition = new Vector2(0, 0.4f) };
        EnemyTemplate bearer = EnemyFamilies.Strong(
            new("Pallbearer", 1.3f, 1.5f) { FigureScale = 0.85f, Top = 1.95f },
            new AttackWarning() { StrikeSound = "Barrow/Sweep" },
            new ApproachTargetTask { Distance = new("[{0}]FollowDistance"), LongestWalk = new("[{0}]FollowTime") },
            new ActorLookAtTargetTask(),
            new MarkGroundTask(SweepReach / 2, World8EnemyFigures.SweepWarning) { Ahead = SweepReach / 2 },
            new ActorMeleeSkillTask { PosAttack = feet, HitRange = SweepReach - 0.3f });

        return bearer with { Mind = EnemyMinds.Charger(), Children = [feet] };
    }
}
