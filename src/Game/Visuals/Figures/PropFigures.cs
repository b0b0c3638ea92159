/*
 * Builds skeletons in code for objects in the rooms, pairing sprite parts with the clips that move
 * them. A name leads through the shared table to a builder. Chests take their parts from Lid and
 * Light, the portal from Stage, and the urchin, turret and angel from Hung, which hangs every
 * other part on the main bone so that moving that bone carries them along. Clips address parts by
 * bone name, so a bone and its tracks must be renamed together. AddUrchin has to run for a world
 * before UrchinOf can return its own name; until then the common "Urchin" is the answer.
 */
using System.Numerics;
using Engine;

namespace Game.Visuals;

/// <summary>Animated objects: chests, portals, hazards and helpers.</summary>
internal static class PropFigures
{
    /// <summary>
    /// Each entry is a function rather than a finished skeleton, so sprites are fetched only when
    /// that function is called. The key repeats the name given to the skeleton, and both must stay
    /// equal. The four plain chests differ only in their picture, while "EquipmentBox" starts out
    /// silver and carries skins "6" (gold) and "7" (silver). AddUrchin adds to this same table
    /// later.
    /// </summary>
    public static readonly FigureSet All = new()
    {
        ["WoodChest"] = () => Chest("WoodChest", "pickups/chest"),
        ["SilverChest"] = () => Chest("SilverChest", "boss-objects/chest.silver"),
        ["GoldChest"] = () => Chest("GoldChest", "boss-objects/chest.gold"),
        ["HeroChest"] = () => Chest("HeroChest", "hero-chest/chest"),
        ["EquipmentBox"] = () => Chest("EquipmentBox", "boss-objects/chest.silver", Box("6", "boss-objects/chest.gold"), Box("7", "boss-objects/chest.silver")),
        ["Portal"] = Portal,
        ["Urchin"] = () => Urchin("Urchin", "room-objects"),
        ["Turret"] = Turret,
        ["Angel"] = Angel,
    };

    /// <summary>Adds the urchin from a world's "objects" drawing, with the parts and clips of the common one.</summary>
    public static void AddUrchin(int world) => All.Add($"Urchin{world}", () => Urchin($"Urchin{world}", $"world{world}-objects"));

    /// <summary>The name of a world's urchin figure.</summary>
    public static string UrchinOf(int world) => $"Urchin{world}" is var own && All.Find(own) != null ? own : "Urchin";

    /// <summary>Rattles, opens with a burst of light and keeps shining.</summary>
    private static Skeleton Chest(string name, string picture, params Skin[] skins) => new(name,
    [
        Light("rays", "ui-kit-3/burst.rays", new(0, 90), 0.55f),
        .. Lid(picture),
        Light("glow", "effects/p.glow", new(0, 90), 0.8f),
    ], skins,
    [
        Clip.Cycle("idle", 2.4f)
            .Squash("chest", (0, 1), (0.6f, 1.02f), (1.2f, 1), (1.7f, 1.05f), (1.85f, 0.96f), (2, 1))
            .Up("chest", (1.7f, 0), (1.85f, 10), (2, 0))
            .Turn("chest", (1.75f, 0), (1.83f, -3), (1.92f, 3), (2, 0)),
        Clip.Once("open", 1.5f)
            .Turn("chest", (0, 0), (0.08f, -4), (0.16f, 4), (0.24f, -5), (0.32f, 5), (0.4f, -6), (0.48f, 6), (0.56f, 0))
            .Squash("chest", (0, 1), (0.5f, 1.16f), (0.62f, 1.2f), (0.7f, 0.82f, Pace.Rush), (0.86f, 1.1f), (1.05f, 0.98f), (1.2f, 1))
            .Up("chest", (0.62f, 0), (0.74f, 26, Pace.Brake), (0.88f, 0, Pace.Rush))
            .Show("chest", (0.7f, "chest.open"))
            .Show("glow", (0.66f, "glow"), (1.2f, ""))
            .Size("glow", (0.66f, 0.5f), (0.8f, 6, Pace.Brake), (1.2f, 2))
            .Fade("glow", (0.8f, 1), (1.2f, 0))
            .Show("rays", (0.7f, "rays"))
            .Size("rays", (0.7f, 0), (1, 1.2f, Pace.Beyond), (1.5f, 1.1f))
            .Turn("rays", (0.7f, 0), (1.5f, 24))
            .Event(0.72f, "attack_tracking"),
        Clip.Cycle("open_idle", 3)
            .Show("chest", (0, "chest.open"))
            .Show("rays", (0, "rays"))
            .Size("rays", (0, 1.1f), (0.75f, 1.2f), (1.5f, 1.1f), (2.25f, 1.2f))
            .Turn("rays", (0, 24, Pace.Even), (2.999f, 114, Pace.Even))
            .Squash("chest", (0, 1), (1.5f, 1.015f))
            .MixedOver(0),
    ]);

    /// <summary>
    /// A skin made from the same two parts as the base chest. Because Lid gives them the same bone
    /// names, the clips for "chest" and "chest.open" fit a skin without changes: Box("6", gold)
    /// brings both the closed and the open gold picture.
    /// </summary>
    private static Skin Box(string name, string picture) => new(name, layer: 0, Lid(picture));

    /// <summary>
    /// Needs a pair of sprites, such as "pickups/chest" and "pickups/chest.open". Both sit at the
    /// same point of the root, and Instead marks the open one as a replacement for "chest". That is
    /// what lets the "open" clip swap them at 0.7 s, just when the chest is squashed to 0.82 and
    /// the change is least visible.
    /// </summary>
    private static SkinPart[] Lid(string picture) =>
    [
        new(Sprites.Get(picture)) { Bone = "chest", Parent = Skeleton.ROOT, Place = Vector2.Zero },
        new(Sprites.Get($"{picture}.open")) { Bone = "chest.open", Instead = "chest", Parent = Skeleton.ROOT, Place = Vector2.Zero },
    ];

    /// <summary>
    /// Starts hidden, so a closed chest shows no light until a clip calls Show for it: "open"
    /// brings in the glow at 0.66 s and the rays at 0.7 s, and "open_idle" shows the rays from its
    /// first moment. The opacity goes into the alpha of the tint, 0.55 for the rays and 0.8 for the
    /// glow.
    /// </summary>
    private static SkinPart Light(string name, string picture, Vector2 place, float opacity) =>
        new(Sprites.Get(picture)) { Bone = name, Parent = Skeleton.ROOT, IsHidden = true, Place = place, Tint = Color.Hex("FFE9A0").WithAlpha(opacity) };

    /// <summary>Closed, opening, and open with a rotating swirl.</summary>
    private static Skeleton Portal() => new("Portal",
    [
        Stage("gate", "room-objects/portal"),
        Stage("gate.opening", "room-objects/portal.opening", "gate"),
        Stage("gate.open", "room-objects/portal.open", "gate"),
        new(Sprites.Get("pickups/portal.swirl")) { Bone = "swirl", Parent = "gate", IsHidden = true, Place = new(0, 116) },
    ], null,
    [
        Clip.Cycle("idle", 2),
        Clip.Once("open", 0.9f)
            .Forth("gate", (0, 0), (0.05f, 3), (0.1f, -3), (0.15f, 3), (0.2f, -3), (0.25f, 0))
            .Squash("gate", (0.25f, 1), (0.4f, 0.95f), (0.55f, 1.05f), (0.75f, 1))
            .Show("gate", (0.25f, "gate.opening"), (0.5f, "gate.open"))
            .Show("swirl", (0.5f, "swirl"))
            .Size("swirl", (0.5f, 0), (0.8f, 1, Pace.Beyond))
            .Turn("swirl", (0.5f, -60), (0.9f, 0))
            .Event(0.5f, "attack_tracking"),
        Clip.Cycle("open_idle", 4)
            .Show("gate", (0, "gate.open"))
            .Show("swirl", (0, "swirl"))
            .Turn("swirl", (0, 0, Pace.Even), (3.999f, 360, Pace.Even))
            .Size("swirl", (0, 1), (1, 1.06f), (2, 1), (3, 1.06f))
            .MixedOver(0),
    ]);

    /// <summary>
    /// With no "instead" the part is the normal picture, as "gate" is. With it, the part stands in
    /// for the named one when a clip asks: "open" shows "gate.opening" at 0.25 s and "gate.open" at
    /// 0.5 s. The stages share one parent and one place, and tracks keep addressing "gate"
    /// throughout.
    /// </summary>
    private static SkinPart Stage(string name, string picture, string? instead = null) =>
        new(Sprites.Get(picture)) { Bone = name, Instead = instead, Parent = Skeleton.ROOT, Place = Vector2.Zero };

    /// <summary>Looks bored until it swells for its attack.</summary>
    private static Skeleton Urchin(string name, string drawing) => new(name, Hung(drawing, "urchin", "body"), null,
    [
        Clip.Cycle("idle", 2).Up("body", (0, -4), (1, 4)).Turn("body", (0, -5), (1, 5)).Squash("body", (0, 1), (1, 1.03f)),
        Clip.Cycle("attack", 0.5f)
            .Size("body", (0, 1.12f), (0.25f, 1.2f))
            .Turn("body", (0, -9), (0.06f, 9), (0.12f, -9), (0.18f, 9), (0.25f, -9), (0.31f, 9), (0.37f, -9), (0.43f, 9))
            .Show("body.eyes", (0, "body.eyes.attack")),
    ]);

    /// <summary>
    /// Height and width of the head have separate tracks with their own values: at 0.4 s it is 0.86
    /// tall and 1.12 wide, at 0.46 s 1.14 tall and 0.92 wide. The event at 0.44 s falls inside that
    /// snap, so the shot belongs to the recoil; move them together. Aiming turns only "body.head",
    /// between -90 and 90 degrees, while the body stays put.
    /// </summary>
    private static Skeleton Turret() => new("Turret", Hung("room-objects", "turret", "body"), null,
    [
        Clip.Cycle("idle", 2).Turn("body.head", (0, -4), (1, 4)),
        Clip.Once("attack/combo_1", 0.8f)
            .Tall("body.head", (0, 1), (0.4f, 0.86f), (0.46f, 1.14f, Pace.Rush), (0.8f, 1))
            .Wide("body.head", (0, 1), (0.4f, 1.12f), (0.46f, 0.92f, Pace.Rush), (0.8f, 1))
            .Event(0.44f, "attack_tracking"),
    ])
    {
        // The barrel points upwards in the rest pose.
        Aim = new Aim { Turns = [("body.head", 1)], Lowest = -90, Highest = 90 },
    };

    /// <summary>Floats above its bowl and spreads its wings to heal.</summary>
    private static Skeleton Angel() => new("Angel", Hung("room-objects", "angel", "body", "angel.shrine"), null,
    [
        Clip.Cycle("idle", 2)
            .Up("body", (0, -5), (1, 6))
            .Turn("body.wing.front", (0, -12), (0.5f, 14), (1, -12), (1.5f, 14))
            .Turn("body.wing.back", (0, 12), (0.5f, -14), (1, 12), (1.5f, -14)),
        Clip.Once("attack/combo_1", 1.2f)
            .Up("body", (0, 0), (0.4f, -10), (0.6f, 26, Pace.Brake), (1.2f, 0))
            .Turn("body.wing.front", (0, 0), (0.4f, -26), (0.55f, 38, Pace.Rush), (1, 30), (1.2f, 0))
            .Turn("body.wing.back", (0, 0), (0.4f, 26), (0.55f, -38, Pace.Rush), (1, -30), (1.2f, 0))
            .Event(0.55f, "attack_tracking"),
    ]);

    /// <summary>An object of a drawing with all its parts attached to it.</summary>
    private static IEnumerable<SkinPart> Hung(string drawing, string name, string bone, string except = "-") =>
        Skin.Take(drawing, name, bone)
            .Where(part => part.Sprite.Name != $"{drawing}/{except}")
            .Select(part => part.Bone == bone ? part : new SkinPart(part.Sprite, name, bone) { Parent = bone });
}
