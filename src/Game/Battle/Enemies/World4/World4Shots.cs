/*
 * Registers the shots, pools and explosions of the fourth world's enemies under string addresses,
 * together with the particle effects that they show. World4Feature passes its Templates to
 * Register, which hands over a factory for each address instead of a finished object. Enemy code
 * then names an entry through the constants. Flying and Lobbed build the two kinds of moving shot,
 * while Explosion builds an object that refers to its effect by address.
 */
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The templates of what the enemies of Sporemire fire and spill.</summary>
internal static class World4Shots
{
    public const string Drop = "MireShot/Drop";
    public const string Ink = "MireShot/Ink";
    public const string InkPool = "MireShot/InkPool";
    public const string Poison = "MireShot/Poison";
    public const string Spore = "MireShot/Spore";
    public const string Hunter = "MireShot/Hunter";
    public const string Wart = "MireShot/Wart";
    public const string Puffball = "MireShot/Puffball";
    public const string SporeBlast = "MireShot/SporeBlast";
    public const string Sting = "MireShot/Sting";
    /// <summary>
    /// Names a particle effect, so it goes through BattleEffects.Add and not the local Add.
    /// World4Enemies also passes it to HatchBroodTask as VfxSpawn.
    /// </summary>
    public const string SporeCloud = "VFX_Mire_Spores";

    /// <summary>
    /// Register uses this both for the explosion that names the effect and for the entry that
    /// supplies it. The two must stay equal, or SporeBlast would point at an address that Register
    /// does not fill.
    /// </summary>
    private const string BlastEffect = "VFX_Mire_Blast";
    private const string StingEffect = "VFX_Mire_Sting";

    /// <summary>The second ring bends only briefly, or its ten shots would all meet in the hero.</summary>
    private const float WartBendSeconds = 1.4f;

    public static void Register(Templates templates)
    {
        Add(Drop, () => Flying("drop", new AutoMoveObjectDirect { ChangeRightDirection = true }));
        Add(Spore, () => Flying("spore", new AutoMoveObjectDirect()));
        Add(Wart, () => Flying("wart", new AutoMoveObjectDirect { TrackingDuration = WartBendSeconds }));

        // The gate may open close to a wall, so its hunters pass through.
        Add(Hunter, () => Flying("hunter", new AutoMoveObjectDirect { ChangeRightDirection = true }, passesWalls: true));
        Add(Ink, () => Lobbed("world4-shots/ink"));
        Add(Poison, () => Lobbed("enemy-shots/poison"));
        Add(InkPool, () => EnemyShots.PoisonPuddle(new SpriteGraphic("world4-shots/pool")));
        Add(Puffball, () => EnemyShots.Picture("world4-shots/puffball"));
        Add(SporeBlast, () => Explosion(BlastEffect));
        Add(Sting, () => Explosion(StingEffect));

        BattleEffects.Add(templates, SporeCloud, () => Cloud(ElementShades.Physical));
        BattleEffects.Add(templates, BlastEffect, () => Cloud(ElementShades.Enemy), "Mire/Burst");
        BattleEffects.Add(templates, StingEffect, () => BattleEffects.Impact(ElementShades.Enemy, 1.4f), "Mire/Sting");

        // Marks each object as reused, so a component added to one of these templates should not
        // count on a new instance for every shot.
        void Add(string address, Func<SceneObject> build) => templates.Add(address, build, isReused: true);
    }

    private static SceneObject Flying(string picture, AutoMoveObjectDirect mover, bool passesWalls = false) =>
        EnemyShots.Shot(new BulletSimpleDamageObject(), mover, EnemyShots.Picture($"world4-shots/{picture}"), passesWalls: passesWalls);

    /// <summary>
    /// Takes the full sprite path, whereas Flying puts "world4-shots/" in front of its picture
    /// name. That is how Poison can use a sprite from "enemy-shots/".
    /// </summary>
    private static SceneObject Lobbed(string sprite)
    {
        SceneObject shot = EnemyShots.Shot(new BulletSimpleDamageObject(), new BulletMovePhysicsHandler(), EnemyShots.Picture(sprite));
        shot.Add(new Body());
        shot.Add(new RotateFollowRigidbody());
        shot.Add(new LandsOnPlatforms());
        return shot;
    }

    /// <summary>
    /// The mask names only the hero's hit box layer, so the blast is not aimed at enemies standing
    /// in it.
    /// </summary>
    private static SceneObject Explosion(string effect) => new() { Components = [new DamageExplode { LayerMask = Layers.HeroHitBox, VFX_Explode = effect }] };

    /// <summary>Fills a circle with radius 1; an explosion scales it to its own.</summary>
    private static Particles Cloud(Shades shades) => BattleEffects.Show(shades, false,
        EffectLayers.Glow(2.4f, 0.3f, 0.6f, Shade.Base),
        EffectLayers.Ring(2, 0.26f, Shade.Base),
        EffectLayers.Puffs(12, (1, 2.6f), 0.55f, 0.5f, fan: 360),
        EffectLayers.Puffs(8, (0.4f, 1.8f), 0.6f, 0.3f, fan: 360, shade: Shade.Light));
}
