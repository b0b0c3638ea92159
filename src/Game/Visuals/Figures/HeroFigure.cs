using Engine;

namespace Game.Visuals;

/// <summary>The ten heroes: one skeleton, ten outfits, ten guns.</summary>
public static class HeroFigure
{
    /// <summary>The layer of skins on which guns are worn; outfits lie on 0.</summary>
    public const int GUN = 1;

    private static readonly string[] Guns =
    [
        "RifleGun", "Kunai", "Shuriken", "GatlingGun", "RailGun", "IcyGun", "FireGun", "Boomerang", "ElectricBallista", "FlameThrower",
    ];

    private static readonly Dictionary<string, HeroManner> Manners = new()
    {
        ["NormalHero"] = new(),
        ["PoisonHero"] = new() { Bounce = 8, Breath = 1.8f },
        ["FrozenHero"] = new() { Lean = 4, Breath = 2, Slack = 10 },
        ["NinjaHero"] = new() { Lean = 14, Bounce = 4, Stride = 52, Slack = 24 },
        ["JumpHero"] = new() { Bounce = 10, Breath = 1.2f },
        ["RocketHero"] = new() { Lean = 10 },
        ["ShinigamiHero"] = new() { Lean = 9, Bounce = 4, Breath = 2.2f, Slack = 22 },
        ["CowboyHero"] = new() { Lean = 3, Breath = 1.8f, Slack = 26 },
        ["AngelHero"] = new() { Lean = 8, Bounce = 8, Breath = 2 },
        ["EvilHero"] = new() { Lean = 10, Stride = 50, Breath = 1.4f },
    };

    public static IReadOnlyCollection<string> Names => Manners.Keys;

    public static IReadOnlyCollection<string> GunNames => Guns;

    internal static Skeleton CreateSkeleton(string hero) =>
        new(hero, [.. Sprites.PartsOf("hero"), .. Faces], [Outfit(hero), .. Guns.Select(Gun)], HeroClips.Of(Manners[hero]))
        {
            Aim = new Aim
            {
                Turns = [("arm.front", 1), ("arm.back", 1), ("head", 0.25f)],
                BehindFrom = 20,
                BehindBone = "head",
                ForthPerDegree = 0.45f,
                LiftFrom = -45,
                Lift = 12,
            },
            Habit = HeroClips.Habit,
            Lags =
            [
                new Lag("scarf", Swings: 3),
                new Lag("tail", Swings: 4),
                new Lag("flask", Swings: 3, Damping: 0.2f),
                new Lag("wing.front", Swings: 3),
                new Lag("wing.back", Swings: 3),
                new Lag("halo", Swings: 2, Damping: 0.5f),
            ],
        };

    /// <summary>Eyes that fit every hood.</summary>
    private static IEnumerable<Sprite> Faces =>
        Sprites.PartsOf("hero-outfits").Where(part => part.Instead == "eyes");

    private static Skin Outfit(string hero) => new(hero, layer: 0, Engine.Skin.Take("hero-outfits", $"{hero}/"));

    private static Skin Gun(string name) => new(name, GUN, Engine.Skin.Take("guns", name, "gun"));
}
