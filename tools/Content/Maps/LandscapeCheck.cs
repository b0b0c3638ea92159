using System.Numerics;
using Engine;
using Game.Battle;
using Game.Visuals;

namespace Content.Maps;

/// <summary>
/// Moves the view through a map from the floor to its highest place, and names what stands in the landscape and shows its
/// lower edge on the way, although the ground, a terrace or a strip hides it at rest.
/// </summary>
internal static class LandscapeCheck
{
    private const float Step = 0.2f;

    /// <summary>How far the view leaves the room with a hero who jumps from its highest ledge.</summary>
    private const float AboveRoom = 6;

    private const float Visible = 0.02f;

    public static IEnumerable<MapProblem> Find(MapLayout map)
    {
        SceneryItem[] scenery = [.. map.Look.Scenery.OrderBy(static item => item.Depth)];
        Landscape landscape = new(scenery, map.TerraceAt);
        float[] atRest = [.. Edges(Landscape.RestHeight)];
        for (float height = Landscape.RestHeight; height < map.Boundary.Top - Camera.HALF_HEIGHT + AboveRoom; height += Step)
        {
            foreach ((int i, float edge) in Edges(height).Index())
            {
                if (edge > atRest[i] + Visible)
                    return [map.ProblemAt(map.Start, $"{scenery[i].Sprite.Name} ends in mid-air when the view is at {height:0.0}")];
            }
        }

        return [];

        // How much can be seen below the foot of each picture.
        IEnumerable<float> Edges(float height)
        {
            Bounds view = Bounds.Around(new Vector2(0, height), new Vector2(Camera.HALF_WIDTH, Camera.HALF_HEIGHT) * 2);
            return scenery.Select((item, i) => item.Stands ? MathF.Max(0, item.Position.Y + RiseOf(item) - MathF.Max(CoverFrom(i), TerraceBefore(item))) : 0);

            float RiseOf(SceneryItem item) => landscape.ShiftOf(item.Depth, view).Y;

            float CoverFrom(int first) => scenery[first..].Where(static item => item.IsBank).Select(item => item.SolidTop + RiseOf(item))
                .Append(MathF.Max(0, view.Bottom)).Max();
        }

        // The height of the terrace that hides its foot at rest.
        float TerraceBefore(SceneryItem item) => map.TerraceAt(item.Position.X) is var terrace && item.Position.Y <= terrace ? terrace : 0;
    }
}
