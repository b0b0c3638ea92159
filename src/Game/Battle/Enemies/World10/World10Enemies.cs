using System.Numerics;

namespace Game.Battle;

/// <summary>The ordinary enemies of Prism Hollow. They leave few safe spots, and some of their shots hurt far less than others.</summary>
internal static class World10Enemies
{
    private const string MuzzleEffect = "VFX_Enemy_Muzzle";

    public static void Register(Templates templates)
    {
        templates.Add("Enemy/Enemy10021", () => Glintling().Build());
        templates.Add("Enemy/Enemy10022", () => Geodeling().Build());
        templates.Add("Enemy/Enemy10023", () => Moonmoth().Build());
        templates.Add("Enemy/Enemy10024", () => Facetguard().Build());
    }

    /// <summary>Levels the prism on its back and fires one shot that rebounds.</summary>
    private static EnemyTemplate Glintling() => EnemyFamilies.Shooter(
        new("Glintling", 1.1f, 1.25f) { Top = 1.65f },
        new AttackWarning("muzzle") { StrikeSound = "Prism/Glint" },
        new ActorLookAtTargetTask(),
        new Enemy24SkillTask { Bullet = new(World10Shots.Glint), Pos = "muzzle", VFX_Name = MuzzleEffect }) with
    {
        Behaviours = [new PointGunAtTarget()],
    };

    /// <summary>Runs up to the hero, and bursts into a star of shards when it dies.</summary>
    private static EnemyTemplate Geodeling()
    {
        Enemy21DeadAction burst = new() { PatternTemplate = World10Shots.StarBurst, Bullet = new(World10Shots.Shard) };

        return EnemyFamilies.Runner(new("Geodeling", 1.1f, 1.25f) { Top = 1.6f }, burst) with
        {
            Actor = new EnemyNormal { SoundData = EnemySounds.Ordinary with { DieSFXs = ["Prism/Shatter"] } },
        };
    }

    /// <summary>Its ring hardly hurts, but a slowed hero is late for the next shot.</summary>
    private static EnemyTemplate Moonmoth() => EnemyFamilies.Flyer(
        new("Moonmoth", 1.1f, 0.9f) { Top = 1.5f },
        new AttackWarning("body") { RingSize = 3, Glows = false, StrikeSound = "Prism/Moon" },
        new ActorLookAtTargetTask(),
        new SkillTaskShotPattern { Bullet = new(World10Shots.MoonDust), PatternTemplate = World10Shots.MoonRing });

    /// <summary>Fires a heavy gem from its shield, with light splinters circling it.</summary>
    private static EnemyTemplate Facetguard()
    {
        SceneObject shield = new("Shield") { LocalPosition = new Vector2(0.85f, 0.85f) };

        return EnemyFamilies.Strong(
            new("Facetguard", 1.4f, 1.45f) { FigureScale = 0.85f, Top = 1.95f },
            new AttackWarning("shield/muzzle") { StrikeSound = "Prism/Gem" },
            new ActorLookAtTargetTask(),
            new Enemy10002RangeShot { TrackAnimation = 1, Bullet = new(World10Shots.Gem), MiniBulletPatternTemplate = World10Shots.Escort, Pos = shield, VFX_Name = MuzzleEffect }) with
        {
            Children = [shield],
        };
    }
}
