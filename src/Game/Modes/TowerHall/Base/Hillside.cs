using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Modes;

/// <summary>The land of the base: three terraces in evening light, each with a building and a lawn on which defenders may stand.</summary>
public static class Hillside
{
    private const float BuildingHalfWidth = 2.9f;

    /// <summary>A building's walls begin this far before its foot.</summary>
    private const float BuildingFront = 0.4f;

    private static readonly Sky Evening = new("4C5C9E E29A92 FFDF9C E0AE96 9C8E9C 5A6C84 34485E") { Sun = new(-5.2f, 3.4f), SunDiameter = 3.4f };

    /// <summary>From back to front. The lawns match the drawings of hall-terraces.svg.</summary>
    private static readonly (EBuilding Building, Vector2 Foot, Bounds Lawn)[] Terraces =
    [
        (EBuilding.DefenseTower, new(9.8f, 5.3f), new(new(6.2f, 4.15f), new(19.5f, 5.5f))),
        (EBuilding.Hall, new(0.2f, 3.8f), new(new(-4.9f, 2.65f), new(5.4f, 4))),
        (EBuilding.SteelQuarry, new(-9.6f, 2.3f), new(new(-19.5f, 1.15f), new(-5.7f, 2.5f))),
    ];

    public static Bound2D Boundary => new(XLow: -20, XHigh: 20, YLow: -2, YHigh: 14);

    /// <summary>The ground on which defenders may stand: each lawn left of, before and right of its building.</summary>
    public static IReadOnlyList<Bounds> Ground { get; } = [.. Terraces.SelectMany(static terrace => Around(terrace.Foot, terrace.Lawn))];

    public static bool CanStandAt(Vector2 place)
    {
        for (int i = 0; i < Ground.Count; i++)
        {
            if (Ground[i].Contains(place))
                return true;
        }

        return false;
    }

    /// <summary>A row of places along the front of each lawn, far enough apart for a defender each.</summary>
    public static IEnumerable<Vector2> Places() =>
        from terrace in Terraces
        from step in Enumerable.Range(0, (int)(terrace.Lawn.Size.X / 1.6f))
        select terrace.Lawn.Min + new Vector2(0.7f + 1.6f * step, 0.25f + 0.25f * (step % 2));

    internal static TowerHallMap CreateMap() =>
        new([.. Terraces.OrderBy(static terrace => terrace.Foot.X).Select(static terrace => new BuildingPoint(terrace.Building, terrace.Foot))]);

    internal static SceneObject Create() => new("Hillside")
    {
        Components =
        [
            new SkyGraphic(Evening),
            new DriftingClouds(Evening),
            Layer(EDepth.Horizon, Strip("peaks", 3, 0.2f, 1.1f)),
            Layer(EDepth.Far, Item("windmill", -12.4f, 1, 0.5f), Item("birds", -2, 6.6f, 0.9f), Item("tower", 5.4f, 1.6f, 0.45f), Strip("hills", 2, 0.2f, 1.3f)),
            Layer(EDepth.Middle, Item("cypress", -15, 0.4f, 0.7f), Item("tree", -4.8f, 0.6f, 0.6f), Item("cypress", 4.6f, 2, 0.7f), Strip("forest", 0, -0.2f, 1)),
            Layer(EDepth.Near, Item("tree", -18, 1, 1), Item("tree.old", 17, 3.6f, -0.8f), Item("cypress", 13.6f, 4, 0.6f), Strip("bushes", 0, 0.8f, 1)),
            new StampGraphic([.. Sprites.PartsOf("hall-terraces").Select(static part => new Stamp(part, Vector2.Zero))]) { DrawLayer = DrawLayers.Ground },
            new GroundShine(),
            new WeatherGraphic(EWeather.Fireflies),
            new VignetteGraphic { DrawLayer = DrawLayers.Vignette },
        ],
    };

    private static Bounds[] Around(Vector2 foot, Bounds lawn)
    {
        (float left, float right) = (foot.X - BuildingHalfWidth, foot.X + BuildingHalfWidth);
        return
        [
            new(lawn.Min, new Vector2(left, lawn.Top)),
            new(new Vector2(left, lawn.Bottom), new Vector2(right, foot.Y - BuildingFront)),
            new(new Vector2(right, lawn.Bottom), lawn.Max),
        ];
    }

    private static BackGroundLayer Layer(EDepth depth, params SceneryItem[] items) => new(depth, Evening, new Landscape(items.Select(item => item with { Depth = depth })));

    private static SceneryItem Item(string name, float x, float y, float scale) => new(default, SceneryArt.Find(name)!) { Position = new Vector2(x, y), Scale = scale };

    private static SceneryItem Strip(string name, float x, float y, float scale) => Item(name, x, y, scale) with { Repeats = true };
}
