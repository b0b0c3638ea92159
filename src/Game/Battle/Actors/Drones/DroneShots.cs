/*
 * Registers the projectiles that drones fire and the flashes and blasts around them, under names
 * by which the weapons in DroneTemplates ask for them. Straight builds the pellets and Lobbed the
 * shells that fall under gravity; Lobbed takes its impact handlers as arguments, made by Blast and
 * Burst. The big shell starts a chain: its Burst names the shard template, whose own Blast ends
 * the chain after a short arming delay.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>What drones fire, and the effects that go with it.</summary>
internal static class DroneShots
{
    public const string Pellet = "Bullet/DronePellet";
    public const string HealPellet = "Bullet/DroneHealPellet";
    public const string Shell = "Bullet/DroneShell";
    public const string BigShell = "Bullet/DroneBigShell";
    public const string Beam = "Bullet/DroneBeam";
    public const string Slash = "VFX_Drone_Slash";
    public const string Muzzle = "VFX_Drone_Muzzle";
    public const string SkillEffect = "VFX_Drone_Skill";

    /// <summary>
    /// Private because no weapon fires shards; they come only out of the big shell's burst.
    /// </summary>
    private const string Shard = "Bullet/DroneShard";
    private const string SmallBlast = "VFX_Drone_Blast";

    /// <summary>Shards leave from inside what the big shell has hit.</summary>
    private const float ShardArmsAfter = 0.3f;

    /// <summary>
    /// Each entry is a factory, so every object it builds gets its own components and impact
    /// handlers. Templates refer to each other by name, which is why the big shell may be
    /// registered before the shard it spawns.
    /// </summary>
    public static void Register(Templates templates)
    {
        templates.Add(Pellet, () => Straight("gear-looks/pellet"), isReused: true);
        templates.Add(HealPellet, () => Straight("gear-looks/pellet.heal"), isReused: true);
        templates.Add(Shell, () => Lobbed(size: 0.9f, Blast(new("[{0}]Shell_Radius"), SmallBlast)), isReused: true);
        // Two handlers act on one impact: the blast covers the area and the burst throws the
        // shards.
        templates.Add(BigShell, () => Lobbed(size: 1.6f, Blast(new("[{0}]Skill_Radius"), "VFX_Train_Explode"), Burst()), isReused: true);
        templates.Add(Shard, () => Lobbed(size: 0.7f, Blast(new("[{0}]Shard_Radius"), SmallBlast, ShardArmsAfter)), isReused: true);
        templates.Add(Beam, () => LaserBeam.Create(ElementShades.Berry, "Gun/RailBeam"));

        BattleEffects.Add(templates, SmallBlast, () => BattleEffects.Explosion(0.8f, ElementShades.Fire), "Hit/Explosion");
        BattleEffects.Add(templates, Muzzle, () => BattleEffects.Muzzle("shots/flash.IcyGun.1", "shots/flash.IcyGun.2", ElementShades.Ally, 0.45f));
        BattleEffects.Add(templates, Slash, Crescent);
        BattleEffects.Add(templates, SkillEffect, () => BattleEffects.Show(ElementShades.Ally, isOurs: true,
            EffectLayers.Glow(2.4f, 0.4f, shade: Shade.Base), EffectLayers.Ring(2.6f, 0.4f), EffectLayers.Sparks(8, (3, 6))));
    }

    private static SceneObject Picture(string sprite, float size) =>
        new("Picture") { LocalScale = new Vector2(size), Components = [new SpriteGraphic(sprite) { DrawLayer = DrawLayers.Shots }] };

    private static SceneObject Straight(string sprite) => new()
    {
        Layer = LayerId.HeroProjectile,
        Components =
        [
            new SmallBullet { MaxPiercing = 0 },
            new BoxCollider(0.3f, 0.2f) { IsTrigger = true, IsSwept = true },
            new BulletMoveForwardHandler(),
            new InstantImpactHandler { ImpactEffect = "VFX_Impact_Ally" },
        ],
        Children = [Picture(sprite, size: 1)],
    };

    /// <summary>
    /// The picture sits on a child, so its scale does not reach the collider on the root; the
    /// radius is therefore multiplied by the size separately. The big shell with size 1.6 gets 0.22
    /// * 1.6 = 0.352, a shard with 0.7 gets 0.154.
    /// </summary>
    private static SceneObject Lobbed(float size, params ImpactHandler[] impacts) => new()
    {
        Layer = LayerId.HeroProjectile,
        Components =
        [
            new LobbedBullet { DirectionFollowVelocity = true },
            new Body { GravityFactor = 2.5f },
            new CircleCollider(0.22f * size) { IsTrigger = true },
            new BulletMovePhysicsHandler(),
            new AutoDestroyObject { IsAutoDestroy = true },
            .. impacts,
        ],
        Children = [Picture("gear-looks/shell", size)],
    };

    /// <summary>The ground is part of the mask, so that a shell which misses bursts there.</summary>
    private static ExplosiveImpactHandler Blast(ValueConfigSearch radius, string effect, float delay = 0) =>
        new() { ExplodeRadius = radius, ImpactMask = Layers.EnemyHitBox | Layers.Ground | Layers.Barrier, ImpactEffect = effect, ExplodeDelay = delay };

    /// <summary>
    /// The speed key names the bazooka drone outright, where the radius keys carry a {0}. Another
    /// drone firing this shell would still read the bazooka's shard speed.
    /// </summary>
    private static ShardSpreadImpactHandler Burst() => new()
    {
        BulletRef = Shard,
        BulletVelocity = new("[BazookaDrone]Shard_Speed"),
        ShootPatterns = [new Spread_ShootPattern { BulletCount = 6, Rotation = 65, SpreadAngle = 10, SpreadRadius = 0.4f, FacingTarget = false }],
        ImpactEffect = "",
    };

    /// <summary>
    /// The slash picture grows fast and fades late. Growth runs in straight pieces from 0.4 to 1 at
    /// 0.4 and on to 1.15 at the end, so it is 0.7 at 0.2; opacity stays 1 until 0.7 and has
    /// dropped to one half at 0.85.
    /// </summary>
    private static Particles Crescent() => BattleEffects.Show(ElementShades.Ally, isOurs: true,
        EffectLayers.Picture("gear-looks/slash", 0.26f) with
        {
            Speed = 22,
            Drag = 5,
            Fan = 0,
            FollowsWay = true,
            Growth = Curve.Straight((0, 0.4f), (0.4f, 1), (1, 1.15f)),
            Opacity = Curve.Straight((0, 1), (0.7f, 1), (1, 0)),
        },
        EffectLayers.Sparks(4, (8, 14), fan: 40));
}
