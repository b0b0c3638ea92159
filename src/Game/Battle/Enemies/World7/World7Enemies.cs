using System.Numerics;

namespace Game.Battle;

/// <summary>The ordinary enemies of Cinder Forge. One comes from above and one from below; the others make the hero change height.</summary>
internal static class World7Enemies
{
    public const string SootbatId = "Enemy7021";
    public const string CinderwormId = "Enemy7023";

    public static void Register(Templates templates)
    {
        templates.Add($"Enemy/{SootbatId}", () => Sootbat().Build());
        templates.Add("Enemy/Enemy7022", () => Kettlespout().Build());
        templates.Add($"Enemy/{CinderwormId}", () => Cinderworm().Build());
        templates.Add("Enemy/Enemy7024", () => Bellowsback().Build());
    }

    /// <summary>Flies above the target and tips a row of coals out of its scuttle.</summary>
    private static EnemyTemplate Sootbat() => EnemyFamilies.Flyer(
        new("Sootbat", 1.1f, 1.1f) { Top = 1.45f },
        new AttackWarning("scuttle/muzzle") { StrikeSound = "" },
        new CoalRunTask { Coal = new(World7Shots.Coal, "Coal_"), DropPos = "scuttle/muzzle" });

    /// <summary>Its lid rattles, then it spouts three drops: below its aim, along it, and above it.</summary>
    private static EnemyTemplate Kettlespout() => EnemyFamilies.Shooter(
        new("Kettlespout", 1.2f, 1.25f) { Top = 1.75f, Muzzle = new(0.85f, 1.05f) },
        new AttackWarning("spout/muzzle") { StrikeSound = "Forge/Kettle" },
        new ActorLookAtTargetTask(),
        new Enemy7022Attack { Bullet = new(World7Shots.Drop), Pos = "spout/muzzle", VFX_Name = "VFX_Enemy_Muzzle" },
        new ActorWaitTask(WindUpTask.FollowThrough));

    /// <summary>Burrows, and rises on a mark behind the target. Its body hurts again once it is up.</summary>
    private static EnemyTemplate Cinderworm()
    {
        EnemyBody body = new("Cinderworm", 1.1f, 1.35f) { Top = 1.7f };
        return EnemyFamilies.Shooter(
            body,
            new AttackWarning() { StrikeSound = "" },
            new SetBodyContactTask(hurts: false),
            new ActorSetAnimationTask("dive") { AnimationCompleteToCompleteTask = true, Meanwhile = [new PlaySoundTask("Forge/Burrow")] },
            new TunnelBehindTargetTask { BodyWidth = body.Width },
            new SetBodyContactTask(hurts: true),
            new ActorSetAnimationTask("appear") { AnimationCompleteToCompleteTask = true, Meanwhile = [new PlaySoundTask("Forge/Rise")] },
            new ActorLookAtTargetTask(),
            new ApproachTargetTask { Distance = 0.2f, LongestWalk = new("[{0}]ChaseTime") });
    }

    /// <summary>The strong one. It pumps up a ball that sets the hero on fire.</summary>
    private static EnemyTemplate Bellowsback()
    {
        SceneObject nozzle = new("Nozzle") { LocalPosition = new Vector2(1.25f, 1.15f) };
        return EnemyFamilies.Strong(
            new("Bellowsback", 1.4f, 1.4f) { FigureScale = 0.85f, Top = 1.85f },
            new AttackWarning() { StrikeSound = "Forge/Bellows" },
            new ActorLookAtTargetTask(),
            new Enemy16MainAttack { Bullet = new(World7Shots.Fireball), BulletShotPos = nozzle, ChargeTime = new("[{0}]Warning") },
            new ActorWaitTask(WindUpTask.FollowThrough)) with
        {
            Children = [nozzle],
        };
    }
}
