using System.Numerics;
using Engine;

namespace Game.Visuals;

/// <summary>All effects of battles by address. Similar effects share a function with different colours and sizes.</summary>
public static class BattleEffects
{
    private static readonly string[] Masks = ["enemy-mossback/mask"];
    private static readonly string[] Leaves = ["boss-objects/leaf"];
    private static readonly Color Earth = Color.Hex("6E8A7C");

    /// <summary>Effects that play once or until they are stopped. Sizes are in world units.</summary>
    private static readonly Dictionary<string, Func<Particles>> All = new()
    {
        ["VFX_BulletImpact"] = () => Impact(ElementShades.Physical),
        ["VFX_Impact_Ally"] = () => Splash(ElementShades.Ally),
        ["VFX_Impact_Frost"] = () => Splash(ElementShades.Frost),
        ["VFX_Impact_Fire"] = () => Splash(ElementShades.Fire),
        ["VFX_Impact_Lightning"] = () => Splash(ElementShades.Lightning),
        ["VFX_Enemy2_Impact"] = () => Impact(ElementShades.Enemy),
        ["VFX_Impact_Blood 2"] = Drops,
        ["VFX_GetHit"] = () => Impact(ElementShades.Physical, size: 1.1f),
        ["VFX_Rocket_Explosion"] = () => Explosion(1.2f, ElementShades.Fire),
        ["VFX_Train_Explode"] = () => Explosion(1.6f, ElementShades.Fire),
        ["VFX_Shark_Splash"] = WaterBlast,
        ["VFX_CharacterDead"] = Death,
        ["VFX_Boss_3_1_Death"] = () => Explosion(2, ElementShades.Fire),
        ["VFX_Enemy1_Split"] = () => Burst(ElementShades.Moss, 1),
        ["DisableEffect"] = () => Burst(ElementShades.Dust, 0.6f),

        ["VFX_SmokeJump"] = () => Dust(0.9f, 0),
        ["VFX_SmokeJumpTouchGround"] = () => Dust(1.2f, 3.4f),
        ["VFX_Step"] = Step,
        ["VFX_StartMove"] = () => Dust(0.8f, 1.5f, behind: true),
        ["VFX_MoveOnGround"] = () => Drag(ElementShades.Dust),
        ["VFX_DoubleJump"] = () => DoubleJump(),
        ["VFX_ImpactGround"] = Quake,

        ["VFX_SpawnEnemy"] = () => Portal(ElementShades.Berry, 1),
        ["VFX_SpawnPortal"] = () => SpawnPortal(ElementShades.Berry),
        ["VFX_6003_Summon"] = () => Portal(ElementShades.Enemy, 1.4f),
        ["VFX_Portal"] = () => Portal(ElementShades.Ally, 1.4f),
        ["VFX_Revive"] = () => Pillar(ElementShades.Ally),
        ["VFX_LevelUp"] = () => Pillar(ElementShades.Physical),
        ["VFX_DmgBuff"] = () => Aura(ElementShades.Fire),
        ["VFX_Player_SpeedDrone"] = () => Aura(ElementShades.Ally),
        ["VFX_ChangeWeapon"] = HeroEffects.ChangeWeapon,

        ["VFX_Coin"] = () => Coins(),
        ["VFX_CoinCollect"] = () => Twinkle(ElementShades.Physical),
        ["VFX_Ice_Broken"] = () => Burst(ElementShades.Frost, 1.3f),

        // Effects on screens: something has arrived, or is shown in a slot.
        ["VFX_UIFloat_Icon"] = () => Twinkle(ElementShades.Physical),
        ["VFX_Reward_Appear"] = () => Twinkle(ElementShades.Physical),

        ["VFX_Boss10_Skill3_Charge"] = () => Charge(ElementShades.Enemy, 1.5f),
        ["VFX_Boss20_Spin"] = Whirl,
        ["VFX_Boss30_Skill1_Muzzle"] = () => Muzzle("effects/flash.1", "effects/flash.2", ElementShades.Enemy, 2),
        ["VFX_Boss_3002_Shoot"] = () => Muzzle("effects/flash.1", "effects/flash.2", ElementShades.Enemy, 1.5f),
    };

    /// <summary>The sounds of effects. Jumps, landings and shots have their sounds elsewhere.</summary>
    private static readonly Dictionary<string, string> Heard = new()
    {
        ["VFX_BulletImpact"] = "Hit/Wall",
        ["VFX_Impact_Ally"] = "Hit/Wall",
        ["VFX_Impact_Frost"] = "Hit/Wall",
        ["VFX_Impact_Fire"] = "Hit/Wall",
        ["VFX_Impact_Lightning"] = "Hit/Wall",
        ["VFX_Impact_Blood 2"] = "Hit/Enemy",
        ["VFX_GetHit"] = "Hit/Enemy",
        ["VFX_Rocket_Explosion"] = "Hit/Explosion",
        ["VFX_Train_Explode"] = "Hit/Explosion",
        ["VFX_Shark_Splash"] = "Gun/SharkSplash",
        ["VFX_CharacterDead"] = "Enemy/Die",
        ["VFX_Boss_3_1_Death"] = "Enemy/DieBig",
        ["VFX_Enemy1_Split"] = "Enemy/Split",
        ["VFX_SpawnEnemy"] = "Enemy/Appear",
        ["VFX_SpawnPortal"] = "Enemy/Appear",
        ["VFX_6003_Summon"] = "Enemy/Appear",
        ["VFX_Portal"] = "World/Portal",
        ["VFX_Revive"] = "Hero/Revive",
        ["VFX_CoinCollect"] = "Item/Coin",
        ["VFX_Ice_Broken"] = "Hit/Freeze",
    };

    private static readonly Dictionary<string, Shades> Guns = new()
    {
        ["RifleGun"] = ElementShades.Physical,
        ["Kunai"] = ElementShades.Physical,
        ["Shuriken"] = ElementShades.Physical,
        ["GatlingGun"] = ElementShades.Physical,
        ["RailGun"] = ElementShades.Ally,
        ["IcyGun"] = ElementShades.Frost,
        ["FireGun"] = ElementShades.Fire,
        ["Boomerang"] = ElementShades.Physical,
        ["ElectricBallista"] = ElementShades.Lightning,
        ["FlameThrower"] = ElementShades.Fire,
        ["SharkGun"] = ElementShades.Ally,
    };

    public static void Register(Templates templates)
    {
        StatusEffects.Register(templates);
        BattleTexts.Register(templates);

        foreach ((string address, Func<Particles> create) in All)
            Add(templates, address, create, Heard.GetValueOrDefault(address));

        // For example "VFX_Muzzle_RifleGun", which is placed at the muzzle and points along the barrel.
        foreach ((string gun, Shades shades) in Guns)
            Add(templates, $"VFX_Muzzle_{gun}", () => Muzzle($"shots/flash.{gun}.1", $"shots/flash.{gun}.2", shades, 1));
    }

    /// <summary>Registers a pooled effect. Features and worlds add their own with it, from the functions below or new layers.</summary>
    public static void Add(Templates templates, string address, Func<Particles> create, string? sound = null) =>
        templates.Add(address, () => Effect(create(), sound), isReused: true);

    /// <summary>The shared pause is for what sounds many times a second. A death must be heard, even right after the hit that caused it.</summary>
    private static SceneObject Effect(Particles particles, string? sound) => new()
    {
        Components = [particles, new NormalEffect { Clips = sound == null ? [] : Sounds.VariantsOf(sound), LimitSFX = sound is "Hit/Enemy" or "Hit/Wall" or "Item/Coin" }],
    };

    internal static Particles Show(Shades shades, bool isOurs, params ParticleLayer[] layers) =>
        new(layers) { Shades = shades, IsOurs = isOurs, DrawLayer = DrawLayers.Effects };

    internal static Particles Impact(Shades shades, float size = 0.8f) => Show(shades, true,
        EffectLayers.Glow(1.4f * size, 0.14f),
        EffectLayers.Picture("effects/hit", 0.06f, size),
        EffectLayers.Sparks(5, (3.5f, 6.5f)));

    /// <summary>An impact in the colour of an element. Plain hits have a golden star.</summary>
    internal static Particles Splash(Shades shades) => Show(shades, true,
        EffectLayers.Glow(1.3f, 0.16f),
        EffectLayers.Picture("effects/p.star", 0.1f, 1.5f) with { Turn = (-40, 40), Shade = Shade.Base },
        EffectLayers.Picture("effects/p.star", 0.08f, 0.9f) with { Turn = (-40, 40), Shade = Shade.Light },
        EffectLayers.Sparks(5, (3.5f, 6.5f)));

    /// <summary>Drops of juice from an enemy that was hit. They fly away at once, to keep its mask visible.</summary>
    internal static Particles Drops() => Show(ElementShades.Berry, true,
        EffectLayers.Sparks(6, (4, 7.5f), 0.34f, 0.5f, shade: Shade.Base) with { Gravity = 16, IsGlow = false });

    internal static Particles Explosion(float size, Shades shades) => Show(shades, false,
        EffectLayers.Glow(size * 4, 0.3f),
        EffectLayers.Ring(size * 2.6f, 0.26f, Shade.Warm),
        EffectLayers.Boom(size),
        EffectLayers.Sparks(8, (6 * size, 10 * size), 0.4f, 0.55f * size));

    /// <summary>A burst of water with a radius of 1.</summary>
    private static Particles WaterBlast() => Show(ElementShades.Ally, true,
        EffectLayers.Glow(2.6f, 0.3f, shade: Shade.Base),
        EffectLayers.Ring(2.2f, 0.34f),
        EffectLayers.Puffs(10, (2.2f, 3.8f), 0.4f, 0.6f, fan: 360) with { IsVital = true },
        EffectLayers.Puffs(6, (1, 2.4f), 0.34f, 0.5f, fan: 360, shade: Shade.Light),
        EffectLayers.Sparks(10, (4, 7), 0.55f, 0.36f, fan: 150) with { Direction = 90, Gravity = 14, Drag = 2, IsGlow = false });

    /// <summary>The death of an enemy: its mask flies off and spins, to the side of the damage number.</summary>
    internal static Particles Death() => Show(ElementShades.Fire, false,
        EffectLayers.Glow(3.4f, 0.3f),
        EffectLayers.Ring(2.4f, 0.26f, Shade.Warm) with { Start = 0.08f },
        EffectLayers.Boom(0.95f) with { Start = 0.08f },
        EffectLayers.Sparks(8, (6, 10), 0.36f, 0.5f) with { Start = 0.08f },
        EffectLayers.Pieces(Masks, 1, (9.5f, 11), 0.9f, 1, fan: 30) with { Direction = 132, Spin = (420, 620), Start = 0.08f, IsVital = true });

    internal static Particles Burst(Shades shades, float size) => Show(shades, false,
        EffectLayers.Ring(size * 1.8f, 0.26f, Shade.Base),
        EffectLayers.Puffs(7, (1.5f * size, 3.2f * size), 0.4f, 0.5f * size, 90, 360),
        EffectLayers.Sparks(6, (3 * size, 6 * size)));

    /// <summary>Dust from both feet. A harder landing makes it wider.</summary>
    internal static Particles Dust(float size, float sideways, bool behind = false)
    {
        ParticleLayer back = EffectLayers.Puffs(4, (0.6f + sideways * 0.4f, 1 + sideways), 0.42f, 0.42f * size, 172, 26);
        ParticleLayer front = back with { Direction = 8 };
        ParticleLayer up = EffectLayers.Puffs(3, (0.5f, 1.4f), 0.36f, 0.4f * size, 90, 100, Shade.Dark);
        return behind ? Show(ElementShades.Dust, true, up, back) : Show(ElementShades.Dust, true, up, back, front);
    }

    /// <summary>The impact of something very heavy: a wave along the ground, and flying earth.</summary>
    internal static Particles Quake() => Show(ElementShades.Dust, false,
        EffectLayers.Ring(0.9f, 0.32f) with { Stretch = 3.6f },
        EffectLayers.Puffs(6, (2.4f, 6), 0.55f, 0.8f, 170, 30),
        EffectLayers.Puffs(6, (2.4f, 6), 0.55f, 0.8f, 10, 30),
        EffectLayers.Puffs(4, (0.8f, 2.6f), 0.5f, 0.7f, 90, 110, Shade.Dark),
        EffectLayers.Pieces(["effects/p.shard"], 7, (4.5f, 8), 0.42f, 0.7f) with { Color = Earth });

    /// <summary>Dust behind the heel.</summary>
    internal static Particles Step() => Show(ElementShades.Dust, true,
        EffectLayers.Puffs(3, (0.7f, 2), 0.36f, 0.42f, 158, 40),
        EffectLayers.Puffs(2, (0.2f, 0.7f), 0.42f, 0.5f, 130, 60, Shade.Dark));

    /// <summary>Lasts as long as something slides along a wall or the ground.</summary>
    internal static Particles Drag(Shades shades) => Show(shades, true, EffectLayers.Puffs(0, (0.4f, 1), 0.35f, 0.3f, 90, 60) with
    {
        Rate = 18,
        Area = new Vector2(0.1f, 0.3f),
    });

    internal static Particles DoubleJump() => Show(ElementShades.Ally, true,
        EffectLayers.Ring(0.5f, 0.3f) with { Stretch = 3 },
        EffectLayers.Puffs(5, (1, 2.4f), 0.35f, 0.34f, 270, 150, Shade.Light));

    /// <summary>A hole in the air from which something appears.</summary>
    internal static Particles Portal(Shades shades, float size) => Show(shades, false,
        EffectLayers.Glow(3 * size, 0.7f, 0.6f),
        new ParticleLayer("pickups/portal.swirl")
        {
            Count = 1,
            Life = 0.7f,
            Size = 0.6f * size,
            Growth = new Curve((0, 0), (0.3f, 1.1f), (0.7f, 1), (1, 0)),
            Spin = 420,
            Shade = Shade.Light,
            IsVital = true,
        },
        EffectLayers.Ring(2.2f * size, 0.4f, Shade.Base) with { Start = 0.15f },
        EffectLayers.Sparks(10, (2 * size, 4.5f * size), 0.5f) with { Start = 0.15f });

    /// <summary>Marks the position of an enemy of a later wave for 1.5 seconds, until it appears.</summary>
    internal static Particles SpawnPortal(Shades shades)
    {
        const float Seconds = 1.5f;
        Vector2 middle = new(0, 0.75f);
        ParticleLayer hole = new("effects/p.glow")
        {
            Count = 1,
            Life = Seconds + 0.2f,
            Size = 3.4f,
            Place = middle,
            Growth = new Curve((0, 0), (0.2f, 0.8f), (0.88f, 1.1f), (1, 0)),
            Shade = Shade.Dark,
            IsVital = true,
        };

        return Show(shades, false,
            hole,
            hole with { Size = 2.4f },
            new ParticleLayer("pickups/portal.swirl") { Count = 1, Life = hole.Life, Size = 0.85f, Place = middle, Growth = hole.Growth, Spin = 420, Shade = Shade.Light, IsVital = true },
            EffectLayers.Rising("effects/p.star", 10, Seconds, new Vector2(1.2f, 0.4f), 0.4f),
            EffectLayers.Ring(2.6f, 0.35f, Shade.Base) with { Place = middle, Start = Seconds - 0.05f },
            EffectLayers.Sparks(10, (3, 6), 0.45f) with { Place = middle, Start = Seconds - 0.05f });
    }

    /// <summary>A pillar of light around an actor, for a new level or a revival.</summary>
    internal static Particles Pillar(Shades shades) => Show(shades, false,
        EffectLayers.Glow(3.6f, 0.8f, 0.6f) with { Place = new Vector2(0, 1) },
        EffectLayers.Ring(0.7f, 0.4f) with { Stretch = 3.4f },
        EffectLayers.Ring(0.9f, 0.5f, Shade.Base) with { Stretch = 3.4f, Start = 0.14f },
        EffectLayers.Rising("effects/p.spark", 44, 0.6f, new Vector2(1.3f, 0.4f), 0.8f) with { Speed = (3, 6), FollowsWay = true },
        EffectLayers.Rising("effects/p.star", 18, 0.7f, new Vector2(1.5f, 1), 0.5f, Shade.Base));

    internal static Particles Aura(Shades shades) => Show(shades, true,
        EffectLayers.Ring(1.6f, 0.4f, Shade.Base),
        EffectLayers.Rising("effects/p.spark", 16, 0.8f, new Vector2(1.1f, 0.6f), 0.6f, Shade.Base) with { FollowsWay = true, Speed = (1.6f, 3) });

    internal static Particles Coins() => Show(ElementShades.Physical, false,
        EffectLayers.Pieces(["pickups/coin"], 6, (5, 8.5f), 0.8f) with { Spin = 0 },
        EffectLayers.Sparks(5, (3, 5)));

    internal static Particles Twinkle(Shades shades) => Show(shades, true,
        EffectLayers.Glow(1.2f, 0.2f),
        EffectLayers.Sparks(4, (1.5f, 3)) with { Gravity = 0 },
        EffectLayers.Picture("effects/p.star", 0.25f, 0.9f, isGlow: true) with { Growth = ParticleLayer.Shrinking, Spin = 200, Shade = Shade.Base });

    /// <summary>Gathers light in one point until it is stopped.</summary>
    internal static Particles Charge(Shades shades, float size) => Show(shades, false,
        new ParticleLayer("effects/p.glow")
        {
            Rate = 10,
            Life = 0.3f,
            Size = (size * 0.8f, size),
            Opacity = Curve.Straight((0, 0), (0.5f, 0.5f), (1, 0)),
            Growth = ParticleLayer.Constant,
            Shade = Shade.Base,
            IsGlow = true,
            IsAttached = true,
        },
        new ParticleLayer("effects/p.ring")
        {
            Rate = 3,
            Life = 0.45f,
            Size = size * 1.8f,
            Growth = Curve.Straight((0, 1), (1, 0.1f)),
            Opacity = Curve.Straight((0, 0), (0.4f, 1), (1, 0.8f)),
            Shade = Shade.Light,
            IsGlow = true,
            IsAttached = true,
        });

    internal static Particles Whirl() => Show(ElementShades.Moss, false,
        new ParticleLayer("boss-objects/whirl")
        {
            Count = 1,
            Life = 0.32f,
            Size = 1.6f,
            Growth = ParticleLayer.Constant,
            IsAttached = true,
            IsVital = true,
        },
        EffectLayers.Pieces(Leaves, 4, (4, 7), 0.5f, 0.6f, fan: 300));

    internal static Particles Muzzle(string first, string second, Shades shades, float size) => Show(shades, true,
        EffectLayers.Glow(2.3f * size, 0.09f, 0.8f) with { Place = new Vector2(0.25f, 0), IsAttached = true },
        EffectLayers.Flash(first, second) with { Size = size },
        EffectLayers.Sparks(2, (4, 7), 0.16f, 0.35f, fan: 50));
}
