using Engine;
using Game.Battle;

namespace Content.Pictures;

/// <summary>
/// Names the materials of walls whose upper edge does not meet the lower one of the next cell, which shows them mirrored: the
/// eye finds a step at each cell.
/// </summary>
internal static class SeamCheck
{
    /// <summary>How many pixels a line may move along the seam, because it crosses it at an angle.</summary>
    private const int Slope = 3;

    /// <summary>The difference of two colours that is visible, as a sum over the channels.</summary>
    private const int Visible = 40;

    /// <summary>The share of an edge that may differ, as soft edges of shapes do.</summary>
    private const float Tolerance = 0.05f;

    public static IReadOnlyList<Problem> Find(Workspace workspace, IEnumerable<MapLayout> maps)
    {
        IEnumerable<Sprite> materials = maps.SelectMany(static map => new[] { map.Look.Ground, map.Look.Block }.Select(material => $"world{map.World}-ground/{material}"))
            .Distinct().Select(Sprites.Index.Find).OfType<Sprite>();
        return
        [
            .. from tile in SpritePixels.Read(materials).Values
               where GapBelow(tile) > Tolerance
               select new Problem(Path.Combine(workspace.Source, "art"), 1, 1, $"{tile.Sprite.Name}: the lower edge does not meet the mirrored upper one"),
        ];
    }

    private static float GapBelow(SpritePixels tile)
    {
        (int width, int last) = (tile.Sprite.Width, tile.Sprite.Height - 1);
        return Enumerable.Range(0, width).Count(x => !Near(x, width).Any(other => AreAlike(tile.At(x, last), tile.At(width - 1 - other, 0)))) / (float)width;
    }

    private static IEnumerable<int> Near(int x, int width) => Enumerable.Range(x - Slope, 2 * Slope + 1).Where(other => other >= 0 && other < width);

    private static bool AreAlike(ReadOnlySpan<byte> one, ReadOnlySpan<byte> other)
    {
        int difference = 0;
        for (int channel = 0; channel < one.Length; channel++)
            difference += Math.Abs(one[channel] - other[channel]);
        return difference < Visible;
    }
}
