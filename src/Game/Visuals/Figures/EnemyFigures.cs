using System.Numerics;
using Engine;

namespace Game.Visuals;

/// <summary>What the figures of ordinary enemies share. The part that each of them carries announces its attack.</summary>
internal static class EnemyFigures
{
    /// <summary>Filled by the features of the worlds.</summary>
    public static readonly FigureSet All = [];

    internal static Skeleton Lump(string name, string drawing, float warning, Clip attack, Clip idle, Clip move, Lag lag, Aim? aim = null, Clip[]? more = null) =>
        new(name, Parts(drawing), clips:
        [
            idle,
            move,
            .. EnemyClips.InPieces(attack, warning),
            EnemyClips.GetHit(),
            EnemyClips.Die(),
            EnemyClips.Appear(),
            .. more ?? [],
        ])
        {
            Habit = Blink(drawing),
            Lags = [lag],
            Aim = aim,
        };

    private static Clip? Blink(string drawing)
    {
        Sprite[] lids = [.. Sprites.PartsOf(drawing).Where(part => part.Name.EndsWith(".shut", StringComparison.Ordinal))];

        if (lids.Length == 0)
            return null;

        Clip blink = Clip.Cycle("blink", 3.2f);

        for (int i = 0; i < lids.Length; i++)
        {
            string lid = lids[i].Name[(drawing.Length + 1)..];
            blink.Show(lids[i].Instead!, (0, lids[i].Instead!), (1 + i * 0.7f, lid), (1.1f + i * 0.7f, lids[i].Instead!));
        }

        return blink;
    }

    /// <summary>The parts of a drawing, with separate feet and a warning sign above the head.</summary>
    internal static IEnumerable<SkinPart> Parts(string drawing)
    {
        IReadOnlyList<Sprite> parts = Sprites.PartsOf(drawing);
        float top = 0;

        foreach (Sprite sprite in parts)
        {
            top = MathF.Max(top, sprite.Points[Skeleton.ROOT].Y - sprite.Offset.Y);
            bool isFoot = sprite.Name.Contains("/foot.");
            yield return isFoot ? new SkinPart(sprite) { Parent = Skeleton.ROOT } : new SkinPart(sprite);
        }

        yield return new SkinPart(Sprites.Get("effects/warn")) { Bone = "warn", Parent = Skeleton.ROOT, IsHidden = true, Place = new Vector2(0, top + 30) };
    }

    /// <summary>An invisible point on a body, for shots and attached objects.</summary>
    internal static SkinPart Spot(string name, string parent, Vector2 place) =>
        new(Sprites.Get("effects/p.glow")) { Bone = name, Parent = parent, IsHidden = true, Place = place };
}
