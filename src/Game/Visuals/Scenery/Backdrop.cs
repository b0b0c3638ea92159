using Engine;

namespace Game.Visuals;

/// <summary>
/// The background of a room: three layers of its world's landscape, with haze to keep fights readable, and dark
/// corners.
/// </summary>
public static class Backdrop
{
    private const float HazeShare = 0.2f;
    private const float DarkHaze = 0.32f;

    /// <summary>The near pictures are empty between what hangs into them from above and what stands on the ground.</summary>
    private const float Overhang = 0.3f;

    /// <summary>The colours of the horizon and the sky of each world. The haze is a mixture of both.</summary>
    private static readonly (string Horizon, string Sky, float Haze)[] Worlds =
    [
        ("C5DDA6", "6FB5A4", HazeShare),
        ("F6DDB0", "D3A3A6", HazeShare),
        ("E3F3F5", "93BFE0", HazeShare),
        ("CFC2C0", "7C86AA", HazeShare),
        ("D8D2B0", "7E9AA0", HazeShare),
        ("A8E3DC", "4FA3C4", HazeShare),
        ("E0A08C", "633868", HazeShare),
        ("B5BFDD", "5566A0", DarkHaze),
        ("F6E4E4", "9DB9E0", HazeShare),
        ("C7A6E0", "6B55A8", DarkHaze),
        ("8C6A9E", "3F3468", DarkHaze),
    ];

    public static int WorldCount => Worlds.Length;

    /// <summary>The world of a dungeon, counted from 1. Dungeons after the campaign use the last world.</summary>
    public static int WorldOf(int dungeon) => Math.Clamp(dungeon + 1, 1, Worlds.Length);

    /// <summary>The colour of a world's sky.</summary>
    public static Color ColorOf(int world) => Color.Hex(Worlds[(world - 1) % Worlds.Length].Sky);

    /// <param name="world">Counted from 1. Numbers after the last world start again.</param>
    public static SceneObject Create(int world)
    {
        int index = (world - 1) % Worlds.Length;
        string name = $"world{index + 1}";
        (string horizon, string sky, float strength) = Worlds[index];

        Color haze = Color.Hex(horizon).Mixed(Color.Hex(sky), 0.5f).WithAlpha(strength);

        return new SceneObject("Backdrop")
        {
            Components =
            [
                new ParallaxGraphic($"{name}-far") { Follow = 0.9f, DrawLayer = DrawLayers.Far, IsSky = true, Haze = haze },
                new ParallaxGraphic($"{name}-mid") { Follow = 0.6f, DrawLayer = DrawLayers.Middle, IsSky = true, Haze = haze },
                new ParallaxGraphic($"{name}-near") { Follow = 0.25f, DrawLayer = DrawLayers.Near, IsSky = true, Hanging = Overhang, Haze = haze },
                new VignetteGraphic { DrawLayer = DrawLayers.Vignette },
            ],
        };
    }
}
