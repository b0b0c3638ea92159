using Game.Data;
using Game.Visuals;

namespace Game.Modes;

/// <summary>
/// The looks of the buildings. A drawing such as "Hall-3" is the body from that level on; a part named "4.porch" joins it
/// at level 4. The last word of a part's name says how it moves, and a part that ends in ".foe" replaces a flag in a raid.
/// </summary>
public static class BuildingFigures
{
    public const string Site = "BuildingSite";
    public const string Scaffolding = "BuildingScaffolding";
    public const string Rubble = "BuildingRubble";

    /// <summary>The skin with the enemy's banners.</summary>
    public const string Foe = "Foe";

    /// <summary>Raised by the scaffolding at each blow of its hammer.</summary>
    public const string HammerEvent = "hammer";

    private const string FoeSuffix = ".foe";
    private const int Levels = 10;

    /// <summary>All movements fit into one cycle of this length.</summary>
    private const float Cycle = 6;

    private static readonly int[] Bodies = [1, 3, 6, 9];

    public static string NameOf(EBuilding type, int level) => $"{type}_{Math.Clamp(level, 1, Levels)}";

    /// <summary>Whether the level has a body of its own or adds a part to one.</summary>
    public static bool Has(EBuilding type, int level) =>
        level is >= 1 and <= Levels && Sprites.PartsOf(DrawingOf(type, level)).Any(part => Bodies.Contains(level) || LevelOf(part) == level);

    internal static void AddTo(FigureSet figures)
    {
        foreach (EBuilding type in Enum.GetValues<EBuilding>())
        {
            foreach (int level in Enumerable.Range(1, Levels))
                figures.Add(NameOf(type, level), () => Build(NameOf(type, level), DrawingOf(type, level), level));
        }

        figures.Add(Site, static () => Build(Site, "building-site"));
        figures.Add(Scaffolding, static () => Build(Scaffolding, "building-scaffolding"));
        figures.Add(Rubble, static () => Build(Rubble, "building-rubble"));
    }

    private static string DrawingOf(EBuilding type, int level) => $"{type}-{Bodies.Last(body => body <= level)}";

    private static string IdOf(Sprite part) => part.Name[(part.Name.IndexOf('/') + 1)..];

    private static int LevelOf(Sprite part) => int.TryParse(IdOf(part).Split('.')[0], out int level) ? level : 1;

    private static Skeleton Build(string name, string drawing, int level = 1)
    {
        ILookup<bool, Sprite> parts = Sprites.PartsOf(drawing).Where(part => LevelOf(part) <= level).ToLookup(static part => part.Name.EndsWith(FoeSuffix));
        Skin foe = new(Foe, layer: 0, parts[true].Select(static part => new SkinPart(part) { Bone = IdOf(part)[..^FoeSuffix.Length], Instead = null, IsHidden = false }));

        Clip idle = Clip.Cycle("idle", Cycle);
        foreach ((int index, Sprite part) in parts[false].Index())
            Animate(idle, IdOf(part), phase: index * 0.37f % 1);

        // A glow is hidden at rest and shown by the clip, so that it does not count towards the figure's height.
        return new Skeleton(name, parts[false].Select(static part => new SkinPart(part) { IsHidden = part.Name.EndsWith(".glow") }), [foe], [idle]);
    }

    private static void Animate(Clip clip, string bone, float phase)
    {
        _ = bone.Split('.')[^1] switch
        {
            "flag" => clip.Wide(bone, Wave(5, 0.86f, 1, phase)).Turn(bone, Wave(3, -4, 5, phase)),
            "banner" => clip.Turn(bone, Wave(2, -2.5f, 2.5f, phase)).Wide(bone, Wave(4, 0.95f, 1, phase)),
            "swing" => clip.Turn(bone, Wave(2, -7, 7, phase)),
            "aim" => clip.Turn(bone, Wave(1, -10, 6, phase)),
            "wheel" => clip.Turn(bone, (0, 0, Pace.Even), (Cycle - 0.001f, 360, Pace.Even)),
            "bob" => clip.Up(bone, Wave(2, -12, 12, phase)),
            "cart" => clip.Forth(bone, Wave(1, -45, 45, phase)),
            "flame" => clip.Squash(bone, Wave(11, 0.9f, 1.1f, phase)).Turn(bone, Wave(7, -5, 5, phase)),
            "glow" => clip.Show(bone, (0, bone)).Fade(bone, Wave(4, 0.55f, 1, phase)),
            "smoke" => clip.Up(bone, Rise(0, 120)).Forth(bone, Rise(0, 34)).Size(bone, Rise(0.35f, 1.5f)).Fade(bone, Rise(1, 0)),
            "hammer" => Hammer(clip, bone),
            _ => clip,
        };

        PoseKey[] Rise(float from, float to) => Ramps(2, from, to, phase);
    }

    private static Clip Hammer(Clip clip, string bone)
    {
        float[] blows = [0.6f, 1.1f, 1.6f, 3.6f, 4.1f, 4.6f];
        foreach (float blow in blows)
            clip.Event(blow, HammerEvent);
        return clip.Turn(bone, [.. blows.SelectMany(static blow => new PoseKey[] { (blow - 0.14f, -55), (blow, 22, Pace.Rush) })]);
    }

    /// <summary>Swings between two values so many times in a cycle.</summary>
    private static PoseKey[] Wave(int times, float low, float high, float phase) =>
        [.. Enumerable.Range(0, 2 * times).Select(key => new PoseKey((key + phase) * Cycle / (2 * times), key % 2 == 0 ? low : high))];

    /// <summary>Runs from one value to the other and jumps back, so many times in a cycle.</summary>
    private static PoseKey[] Ramps(int times, float from, float to, float phase) =>
    [
        .. Enumerable.Range(0, times)
            .Select(ramp => (ramp + 0.01f + 0.98f * phase) * Cycle / times)
            .SelectMany(time => new PoseKey[] { (time - 0.001f, to, Pace.Even), (time, from, Pace.Even) }),
    ];
}
