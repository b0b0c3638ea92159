using System.Numerics;
using Engine;

namespace Game.Visuals;

/// <summary>What the figures of all bosses share.</summary>
internal static class BossFigures
{
    /// <summary>Filled by the features of the worlds.</summary>
    public static readonly FigureSet All = [];

    internal static Skeleton Boss(string name, string drawing, IEnumerable<Clip> clips, IReadOnlyList<Lag> lags, params SkinPart[] spots) =>
        new(name, [.. Parts(drawing), HeartLight(drawing), .. spots], clips: [BossClips.Die(), BossClips.Appear(), .. clips])
        {
            Habit = Clip.Cycle("habit", 1).Size("heart.light", (0, 3), (0.12f, 3.5f), (0.5f, 3.1f)),
            Lags = lags,
        };

    /// <summary>The light of the weak spot, which pulses with every heartbeat.</summary>
    internal static SkinPart HeartLight(string drawing)
    {
        Sprite heart = Sprites.Get($"{drawing}/heart");
        Vector2 place = (heart.Pivot - heart.Points.GetValueOrDefault(Skeleton.ROOT)) * new Vector2(1, -1);
        return new(Sprites.Get("effects/p.glow")) { Bone = "heart.light", Parent = "heart", Place = place, Tint = Color.Hex("FF6A64").WithAlpha(0.3f) };
    }

    private static IEnumerable<SkinPart> Parts(string drawing) =>
    [
        .. Sprites.PartsOf(drawing).Select(sprite => sprite.Name.Contains("/leg.") ? new SkinPart(sprite) { Parent = Skeleton.ROOT } : new SkinPart(sprite)),

        // In front of the head, as damage numbers rise from above it.
        new(Sprites.Get("effects/warn")) { Bone = "warn", Parent = Skeleton.ROOT, IsHidden = true, Place = new Vector2(175, 490) },
    ];
}
