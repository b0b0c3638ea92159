using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The bullets of cards and their explosions.</summary>
internal static class CardBullets
{
    public const string Rocket = "Bullet/CardRocket";
    public const string Lance = "Bullet/CardLance";
    public const string Ball = "Bullet/CardBall";
    public const string Spark = "Bullet/CardSpark";
    public const string Hail = "Bullet/CardHail";
    public const string Bolt = "Bullet/CardBolt";
    public const string DeathBlast = "Bullet/CardDeathBlast";

    private const string RocketBlast = "Bullet/CardRocketBlast";

    /// <summary>Long enough to cross the widest room.</summary>
    private const float SkyFlightSeconds = 4;

    public static void Register(Templates templates)
    {
        templates.Add(Rocket, CreateRocket, isReused: true);
        templates.Add(Lance, CreateLance, isReused: true);
        templates.Add(Ball, CreateBall, isReused: true);
        templates.Add(Spark, CreateSpark, isReused: true);
        templates.Add(Hail, CreateHail, isReused: true);
        templates.Add(Bolt, CreateBolt, isReused: true);
        templates.Add(RocketBlast, () => Blast(CardEffects.RocketBlast), isReused: true);
        templates.Add(DeathBlast, () => Blast(CardEffects.DeathBlast), isReused: true);
    }

    private static SceneObject CreateRocket() => new()
    {
        Layer = LayerId.HeroProjectile,
        Components =
        [
            new ExplodeBullet { TrackingBulletLevel = 0.02f },
            GunBullets.Box(0.9f, 0.4f),
            new BulletMoveForwardHandler { TrackingDelay = 0.2f },
            new RocketImpactHandler { DamageExplodeTemplate = RocketBlast, Radius = new("Buff_RocketLauncher_Radius", 1.6f) },
        ],
        Children = [Picture("card-effects/rocket"), Trail(ElementShades.Dust, "effects/p.puff", 0.5f, behind: 0.8f)],
    };

    private static SceneObject CreateLance() => With(
        GunBullets.Bullet(new SmallBullet { MaxPiercing = 2 }, Picture("card-effects/lance"), GunBullets.Box(1.6f, 0.36f), CardEffects.Shatter),
        Trail(ElementShades.Frost, "card-looks/flake", 0.7f, behind: 0.8f));

    private static SceneObject CreateBall() => With(
        GunBullets.Bullet(
            new SmallBullet { MaxPiercing = 0 },
            Picture("card-effects/ball"),
            GunBullets.Box(0.7f, 0.5f),
            CardEffects.Shove,
            new KnockbackImpactStatusHandler { Power = new("Buff_KnockbackBullet_Power", 9), Direction = new Vector2(0, 0.6f) }),
        Trail(ElementShades.Ally, "effects/p.ring", 0.7f, behind: 0.3f));

    private static SceneObject CreateSpark() => With(
        GunBullets.Bullet(
            new SmallBullet { MaxPiercing = 0 },
            Picture("card-effects/spark", spin: 900),
            GunBullets.Box(0.6f, 0.5f),
            CardEffects.Zap,
            new ElectricImpactStatusHandler { Range = new("Buff_ElectricBullet_Range", 3.5f), Damage = new("Buff_ElectricBullet_Damage", "0.3;0.2;0.15") }),
        Trail(ElementShades.Lightning, "status/bolt", 0.6f, behind: 0.2f));

    private static SceneObject CreateHail() => With(
        FromSky(
            Picture("card-effects/hail"),
            CardEffects.HailShatter,
            tracking: 0.03f,
            new FreezeImpactStatusHandler { StatusDuration = new("Buff_IceMeteor_Duration", 2), SlowRate = new("Buff_IceMeteor_SlowRate", -0.3f) }),
        Trail(ElementShades.Frost, "card-looks/flake", 1, behind: 0.5f));

    /// <summary>An almost invisible bullet; the bolt itself is the effect of its impact.</summary>
    private static SceneObject CreateBolt() => FromSky(
        Picture("effects/p.spark"),
        CardEffects.Thunderbolt,
        tracking: 0.1f,
        new Sensor(),
        new ElectricImpactStatusHandler { Range = new("Buff_ElectricMeteor_Range", 3), Damage = new("Buff_ElectricMeteor_Damage", "0.5;0.35;0.2") });

    /// <summary>Such shots start outside the view, pass through ground and follow their target.</summary>
    private static SceneObject FromSky(SceneObject picture, string impact, float tracking, params Component[] more) => new()
    {
        Layer = LayerId.HeroProjectile,
        Components =
        [
            new SmallBullet { MaxPiercing = 0, TrackingBulletLevel = tracking, UnseenSeconds = SkyFlightSeconds },
            GunBullets.Box(0.7f, 0.7f),
            new BulletMoveForwardHandler { TrackingDelay = 0 },
            new InstantImpactHandler { ImpactEffect = impact, IgnoreGround = true },
            .. more,
        ],
        Children = [picture],
    };

    private static SceneObject Blast(string effect) => new() { Components = [new DamageExplode { LayerMask = Layers.EnemyHitBox, VFX_Explode = effect }] };

    private static SceneObject Picture(string sprite, float spin = 0)
    {
        SceneObject picture = new("Picture") { Components = [new SpriteGraphic(sprite) { DrawLayer = DrawLayers.Shots, Order = 2 }] };

        if (spin != 0)
            picture.Add(new SpinningPicture(spin));

        return picture;
    }

    private static SceneObject Trail(Shades shades, string picture, float size, float behind) =>
        new("Trail") { LocalPosition = new Vector2(-behind, 0), Components = [CardEffects.Trail(shades, picture, size)] };

    private static SceneObject With(SceneObject bullet, SceneObject trail)
    {
        bullet.Add(trail);
        return bullet;
    }
}
