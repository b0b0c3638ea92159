/*
 * Describes how each hero and each skin figure is put together, for Figures, which asks for the
 * names and then for a skeleton. All of them share the body parts of the drawing "hero" and the
 * guns; they differ in outfit and in the manner from which HeroClips derives standing and running.
 * CreateSkeleton first looks for the name among the skins and otherwise treats it as a hero.
 */
using Engine;

namespace Game.Visuals;

/// <summary>The heroes and their skins: one skeleton, an outfit for each, and the guns.</summary>
public static class HeroFigure
{
    /// <summary>The skin layer of guns. Outfits are on layer 0.</summary>
    public const int GUN = 1;

    /// <summary>
    /// Each name becomes a skin on the gun layer of every skeleton and selects its parts in the
    /// drawing "guns", so it has to match the names there.
    /// </summary>
    private static readonly string[] Guns =
    [
        "RifleGun", "Kunai", "Shuriken", "GatlingGun", "RailGun", "IcyGun", "FireGun", "Boomerang", "ElectricBallista", "FlameThrower", "SharkGun",
    ];

    /// <summary>
    /// The keys are the names of the heroes and the prefixes of their outfits in "hero-outfits". A
    /// hero needs an entry even if it only uses the defaults. Both dictionaries have to stay above
    /// Names, since static fields are initialized in the order of the text and Names reads their
    /// keys.
    /// </summary>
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

    /// <summary>Each skin is a separate figure. The drawing contains its outfit.</summary>
    private static readonly Dictionary<string, (string Drawing, HeroManner Manner)> Skins = new()
    {
        [NameOfSkin(1)] = ("skin-raccoon", new() { Lean = 12, Bounce = 4 }),
        [NameOfSkin(2)] = ("skin-hedgehog", new() { Lean = 9, Stride = 40 }),
        [NameOfSkin(3)] = ("skin-piglet", new() { Bounce = 10, Breath = 1.3f }),
        [NameOfSkin(4)] = ("skin-axolotl", new() { Lean = 3, Bounce = 8, Breath = 2 }),
        [NameOfSkin(5)] = ("skin-tiger", new() { Lean = 12, Stride = 52 }),
        [NameOfSkin(6)] = ("skin-shark", new() { Lean = 10, Bounce = 4 }),
        [NameOfSkin(7)] = ("skin-dragon", new() { Lean = 9, Breath = 2 }),
        [NameOfSkin(8)] = ("skin-peacock", new() { Lean = 2, Stride = 50, Slack = 24 }),
        [NameOfSkin(9)] = ("skin-moth", new() { Bounce = 9, Breath = 2.2f }),
    };

    /// <summary>The names of the heroes, followed by those of the skins.</summary>
    public static IReadOnlyCollection<string> Names { get; } = [.. Manners.Keys, .. Skins.Keys];

    public static IReadOnlyCollection<string> GunNames => Guns;

    /// <summary>
    /// Any number gives a name, such as "Skin3" for 3; whether that skin exists is decided by
    /// IsSkin.
    /// </summary>
    public static string NameOfSkin(int skinId) => $"Skin{skinId}";

    public static bool IsSkin(string name) => Skins.ContainsKey(name);

    /// <summary>The drawing of a skin's outfit; null for a name that is no skin.</summary>
    public static string? DrawingOfSkin(string name) => Skins.TryGetValue(name, out var skin) ? skin.Drawing : null;

    /// <summary>
    /// A name that is neither a skin nor a hero throws, because Manners has no entry for it.
    /// Figures checks Names before it calls this.
    /// </summary>
    internal static Skeleton CreateSkeleton(string name) => Skins.TryGetValue(name, out (string Drawing, HeroManner Manner) skin)
        ? CreateSkeleton(name, Skin.Take(skin.Drawing, ""), skin.Manner)
        : CreateSkeleton(name, Skin.Take("hero-outfits", $"{name}/"), Manners[name]);

    /// <summary>
    /// The outfit is a skin with the name of the figure, which is how Figures.Create finds it and
    /// puts it on by default. While aiming, both arms turn by the full angle, so the hands stay on
    /// the gun, and the head by a quarter of it: 10 degrees for 40.
    /// </summary>
    private static Skeleton CreateSkeleton(string name, IEnumerable<SkinPart> outfit, HeroManner manner) =>
        new(name, [.. Sprites.PartsOf("hero"), .. Faces], [new Skin(name, layer: 0, outfit), .. Guns.Select(Gun)], HeroClips.Of(manner))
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
                new Lag("crest", Swings: 4),
                new Lag("antenna.front", Swings: 3),
                new Lag("antenna.back", Swings: 3),
            ],
        };

    /// <summary>Eyes that fit every hood.</summary>
    private static IEnumerable<Sprite> Faces =>
        Sprites.PartsOf("hero-outfits").Where(part => part.Instead == "eyes");

    /// <summary>
    /// On a layer of its own, so that a gun can be changed without touching the outfit.
    /// </summary>
    private static Skin Gun(string name) => new(name, GUN, Engine.Skin.Take("guns", name, "gun"));
}
