/*
 * Registers the projectiles of the fifth world's enemies and bosses as reusable templates, each a
 * factory under a string address. Skill tasks take some addresses through a SkillBullet or a
 * template property, while weapons list others in BulletRefs. Most entries only choose a picture
 * and an EnemyShots builder, but the planet is put together here from its components.
 */
using Engine;
using Game.Core;

namespace Game.Battle;

/// <summary>What the machines of the Cogwork Vaults fire.</summary>
public static class World5Shots
{
    public const string Rivet = "EnemyShot/Rivet";
    public const string Cog = "EnemyShot/Cog";
    public const string Comet = "EnemyShot/Comet";
    public const string SparkRing = "EnemyShot/SparkRing";
    public const string HeavyRivet = "EnemyShot/HeavyRivet";
    public const string Lens = "EnemyShot/Lens";

    // For weapons.
    public const string Bolt = "EnemyShot/Bolt";
    public const string FallingRivet = "EnemyShot/FallingRivet";
    public const string Planet = "EnemyShot/Planet";

    /// <summary>
    /// Private because only SparkRing needs it: the ring receives this address, not a finished
    /// spark, so Spark must stay registered alongside it.
    /// </summary>
    private const string Spark = "EnemyShot/Spark";

    /// <summary>Planets circle just outside the rings that they leave.</summary>
    private const float OrbitRadius = 3;

    public static void Register(Templates templates)
    {
        Add(Rivet, () => EnemyShots.Straight(EnemyShots.Picture("world5-shots/rivet")));
        Add(Cog, () => EnemyShots.Straight(EnemyShots.Spinning("world5-shots/cog", 300)));
        Add(Comet, () => EnemyShots.Straight(EnemyShots.Spinning("world5-shots/spark", 420)));
        Add(Spark, () => EnemyShots.Shot(new BulletSimpleDamageObject(), new AutoMoveObjectByTransformUp { Heading = 0 }, EnemyShots.Spinning("world5-shots/spark", 420)));
        Add(SparkRing, () => EnemyShots.TurningRing(Spark));
        Add(Lens, () => EnemyShots.Eye("world5-shots/lens"));
        // SpoutTask reads the Body of the thrown rivet to show its landing mark, so this template
        // must keep one.
        Add(HeavyRivet, () => EnemyShots.Lobbed("world5-shots/rivet", radius: 0.2f));
        Add(Bolt, () => EnemyShots.OfWeapon("world5-shots/bolt"));
        // Shares its sprite with Rivet and HeavyRivet, so editing that picture changes all three.
        Add(FallingRivet, () => EnemyShots.Shell("world5-shots/rivet"));
        Add(Planet, OrbitingPlanet);

        void Add(string address, Func<SceneObject> build) => templates.Add(address, build, isReused: true);
    }

    private static SceneObject OrbitingPlanet() => new()
    {
        Layer = LayerId.EnemyProjectile,
        Components =
        [
            new SmallBullet { MaxPiercing = 0 },
            new CircleCollider(0.22f) { IsTrigger = true },
            new BulletMoveSpiralHandler { RotateOffset = OrbitRadius },
            new InstantImpactHandler { ImpactEffect = "VFX_Enemy2_Impact" },
        ],
        Children = [EnemyShots.Picture("world5-shots/planet")],
    };
}
