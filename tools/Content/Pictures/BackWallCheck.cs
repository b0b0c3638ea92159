using Engine;
using Game.Battle;
using Game.Visuals;

namespace Content.Pictures;

/// <summary>
/// Names the rooms whose back wall ends in a straight line with only the sky behind it, as if it were cut off. A strip with a
/// joint goes on above it.
/// </summary>
internal static class BackWallCheck
{
    private const byte Opaque = 250;

    public static IReadOnlyList<Problem> Find(IReadOnlyDictionary<string, MapLayout> maps)
    {
        (string File, Sprite Wall)[] walls =
        [
            .. from map in maps
               let hindmost = map.Value.Look.Scenery.MinBy(static item => item.Depth)
               where hindmost is { Repeats: true } && !hindmost.Sprite.Points.ContainsKey("joint")
               select (map.Key, hindmost.Sprite),
        ];
        Dictionary<Sprite, SpritePixels> pixels = SpritePixels.Read(walls.Select(static wall => wall.Wall));
        return [.. from wall in walls where EndsStraight(pixels[wall.Wall]) select new Problem(wall.File, 1, 1, $"nothing is seen above the straight upper edge of {wall.Wall.Name}")];
    }

    /// <summary>Whether the first row that is opaque anywhere is opaque everywhere.</summary>
    private static bool EndsStraight(SpritePixels strip)
    {
        int[] columns = [.. Enumerable.Range(0, strip.Sprite.Width)];
        int top = Enumerable.Range(0, strip.Sprite.Height).First(y => columns.Any(x => strip.OpacityAt(x, y) >= Opaque));
        return columns.All(x => strip.OpacityAt(x, top) >= Opaque);
    }
}
