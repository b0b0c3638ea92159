using System.Numerics;

namespace Game.Visuals;

/// <summary>
/// Moves the layers of a room's landscape with the camera. The further away a layer is, the more it rises, but never so far
/// that the ground, a terrace or a strip in front of it no longer hides the feet of what stands on it.
/// </summary>
public sealed class Landscape
{
    /// <summary>The height of the camera at which a landscape is seen as its map places it.</summary>
    public const float RestHeight = 3.2f;

    private readonly List<Layer> fromNear = [];

    /// <param name="scenery">The pictures of all layers.</param>
    /// <param name="terraceAt">The height of the room's terrain at an x.</param>
    public Landscape(IEnumerable<SceneryItem> scenery, Func<float, float>? terraceAt = null)
    {
        terraceAt ??= static _ => 0;
        float cover = 0;
        foreach (IGrouping<EDepth, SceneryItem> layer in scenery.GroupBy(static item => item.Depth).OrderByDescending(static layer => layer.Key))
        {
            SceneryItem[] items = [.. layer];
            fromNear.Add(new Layer(layer.Key, items, FindHiddenEdge(items, cover), TopOfStrips(items), [.. FindTerraces(items, terraceAt)]));
            cover = MathF.Max(cover, fromNear[^1].Bank);
        }
    }

    public IEnumerable<EDepth> Depths => fromNear.Select(static layer => layer.Depth);

    /// <summary>The share of the camera's movement that a layer follows: 0 for what stands beside the terrain.</summary>
    public static float FollowOf(EDepth depth) => depth switch
    {
        EDepth.Horizon => 0.92f,
        EDepth.Far => 0.8f,
        EDepth.Middle => 0.55f,
        EDepth.Near => 0.25f,
        _ => 0,
    };

    public IReadOnlyList<SceneryItem> PicturesOf(EDepth depth) => fromNear.First(layer => layer.Depth == depth).Items;

    /// <summary>How far a layer is from its place at rest.</summary>
    public Vector2 ShiftOf(EDepth depth, Bounds view) => new(view.Centre.X * FollowOf(depth), RiseOf(depth, view));

    private float RiseOf(EDepth depth, Bounds view)
    {
        // What hides the layers behind it: the floor, the edge of the view, and the strips passed so far.
        float cover = MathF.Max(0, view.Bottom);
        foreach (Layer layer in fromNear)
        {
            float rise = (view.Centre.Y - RestHeight) * FollowOf(layer.Depth);
            if (layer.HiddenEdge is { } edge)
                rise = MathF.Min(rise, cover - edge);
            foreach ((float foot, float terrace) in layer.Terraces)
                rise = MathF.Min(rise, MathF.Max(cover, terrace) - foot);
            if (layer.Depth == depth)
                return rise;
            cover = MathF.Max(cover, layer.Bank + rise);
        }

        return 0;
    }

    /// <summary>The highest lower edge that is hidden at rest, but not by a strip of its own layer, which rises with it.</summary>
    private static float? FindHiddenEdge(SceneryItem[] items, float cover)
    {
        float? highest = null;
        foreach ((int i, SceneryItem item) in items.Index())
        {
            float edge = MathF.Min(item.Position.Y, cover);
            if (item.Stands && TopOfStrips(items[i..]) < edge)
                highest = MathF.Max(highest ?? edge, edge);
        }

        return highest;
    }

    /// <summary>The feet that only a terrace hides, each with the height of that terrace.</summary>
    private static IEnumerable<(float Foot, float Terrace)> FindTerraces(SceneryItem[] items, Func<float, float> terraceAt) =>
        from item in items
        where item.Stands
        let terrace = terraceAt(item.Position.X)
        where item.Position.Y > 0 && item.Position.Y <= terrace
        select (item.Position.Y, terrace);

    private static float TopOfStrips(IEnumerable<SceneryItem> items) =>
        items.Where(static item => item.IsBank).Select(static item => item.SolidTop).DefaultIfEmpty(float.MinValue).Max();

    /// <param name="Depth">Its distance.</param>
    /// <param name="Items">Its pictures from back to front.</param>
    /// <param name="HiddenEdge">The height that must stay hidden, or null if it hides itself.</param>
    /// <param name="Bank">The height up to which its strips have no gap.</param>
    /// <param name="Terraces">The feet behind terraces.</param>
    private readonly record struct Layer(EDepth Depth, SceneryItem[] Items, float? HiddenEdge, float Bank, (float Foot, float Terrace)[] Terraces);
}
