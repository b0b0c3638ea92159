/*
 * Two scene objects are made from a MapLayout: the backdrop behind the room, and the foreground
 * with its terrain, props, water and weather. For the foreground, a TerrainPainter chooses the
 * terrain's pictures and Stamps turns each prop into one or two more, tinted with the ground light
 * of the map's look. Draw layers then decide what covers what. No state is kept between calls.
 */
using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Builds everything of a room that is only seen: the backdrop behind it, and its terrain, props and weather.</summary>
internal static class MapScenery
{
    /// <summary>A hanging prop starts inside the platform above it, which fills only the top of its cell.</summary>
    private const float PlatformGap = 0.7f;

    /// <summary>The props that shine: the height of their light, its diameter and colour.</summary>
    private static readonly Dictionary<string, (float Height, float Size, Color Colour)> Lights = new()
    {
        ["lamp"] = (0.6f, 2.6f, Color.Hex("7DFFD8")),
        ["lantern"] = (1.15f, 4, Color.Hex("FFC46B")),
        ["brazier"] = (1.3f, 4.6f, Color.Hex("FFB04A")),
        ["candles"] = (0.7f, 3, Color.Hex("FFD27A")),
        ["furnace"] = (0.8f, 4.6f, Color.Hex("FFA04A")),
        ["ladle"] = (1.3f, 3.4f, Color.Hex("FFA04A")),
        ["firepot"] = (0.5f, 3, Color.Hex("FFC46B")),
        ["lampion"] = (-1.1f, 3.6f, Color.Hex("FFC46B")),
        ["hoard"] = (0.4f, 3.6f, Color.Hex("FFD25A")),
        ["crystals"] = (0.7f, 3.6f, Color.Hex("7FF0FF")),
        ["cauldron"] = (1.1f, 3, Color.Hex("A8F060")),
    };

    public static SceneObject CreateBackdrop(MapLayout layout, Sky? sky, int world)
    {
        SceneObject backdrop = sky != null
            ? new SceneObject("Backdrop") { Components = [new SkyGraphic(sky), new VignetteGraphic { DrawLayer = DrawLayers.Vignette }] }
            : Backdrop.Create(world);

        Landscape landscape = new(layout.Look.Scenery, layout.TerraceAt);
        // A room without a sky still gets its landscape layers, which then receive Skies.Day.
        foreach (EDepth depth in landscape.Depths)
            backdrop.Add(new BackGroundLayer(depth, sky ?? Skies.Day, landscape));
        return backdrop;
    }

    public static SceneObject CreateForeground(MapLayout layout)
    {
        Color light = layout.Look.GroundLight;
        TerrainPainter terrain = new(layout, light);

        // Ropes and props lie one layer behind the ground, so that walls and platforms cover them;
        // water lies one layer in front of the hero. Fillings, darkness and edges share the ground
        // layer and are listed in that order, because the darkness belongs over the fillings and
        // the bright edges over both.
        return new SceneObject("Scenery")
        {
            Components =
            [
                new StampGraphic([.. terrain.Ropes(), .. layout.Props.SelectMany(prop => Stamps(layout, prop, light))]) { DrawLayer = DrawLayers.Ground - 1 },
                new StampGraphic([.. terrain.Platforms(), .. terrain.Fillings()]) { DrawLayer = DrawLayers.Ground },
                new DepthGraphic([.. terrain.Depths()]) { DrawLayer = DrawLayers.Ground },
                new StampGraphic([.. terrain.Edges()]) { DrawLayer = DrawLayers.Ground },
                new StampGraphic([.. terrain.Water()]) { DrawLayer = DrawLayers.Hero + 1 },
                .. layout.Look.Weather.Select(weather => new WeatherGraphic(weather)),
            ],
        };
    }

    private static IEnumerable<Stamp> Stamps(MapLayout layout, MapProp prop, Color light)
    {
        MapCell cell = prop.Cell;
        Vector2 position = layout.FootOf(cell);
        // The foot of the cell is raised to its ceiling: in row 3 a hanging prop starts at 4, or
        // at 4.7 under a platform.
        if (prop.Hangs)
            position.Y += layout[cell.Above].IsPlatform ? 1 + PlatformGap : 1;

        string name = prop.Sprite.Name.Split('/')[^1];
        if (Lights.TryGetValue(name, out (float Height, float Size, Color Colour) glow))
        {
            // The glow is yielded before the prop itself and grows with it: a lantern at scale 2
            // shines 2.3 above its position, 8 wide.
            yield return Stamp.Glow(position + new Vector2(0, glow.Height * prop.Scale), glow.Size * prop.Scale, glow.Colour.WithAlpha(0.3f));
            // A shining prop keeps its own colours instead of the ground's tint. The parameter
            // belongs to this call, so the other props stay tinted.
            light = Color.White;
        }

        // Props look towards the middle of the room; a negative scale turns them away.
        bool isMirrored = cell.X > layout.Middle;
        // Signs cancel out: a prop with scale -1 in the right half gets x scale 1. The height
        // takes the absolute value, so that no prop stands on its head.
        yield return new Stamp(prop.Sprite, position)
        {
            Scale = new Vector2(isMirrored ? -prop.Scale : prop.Scale, MathF.Abs(prop.Scale)),
            Tint = light,
            Sway = prop.Hangs || name is "fern" or "flowers" or "tuft" or "reeds" ? 0.05f : 0,
        };
    }
}
