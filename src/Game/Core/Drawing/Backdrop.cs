using Engine;

namespace Game.Core;

/// <summary>What lies behind a room: three layers of its world's landscape, the veil that keeps fights readable, and dark corners.</summary>
public static class Backdrop
{
    private const float VEIL = 0.2f;
    private const float DARK_VEIL = 0.32f;

    /// <summary>The horizon and the middle of the sky of each world; the veil is a mix of both.</summary>
    private static readonly (string Horizon, string Sky, float Veil)[] Worlds =
    [
        ("C5DDA6", "6FB5A4", VEIL),
        ("F6DDB0", "D3A3A6", VEIL),
        ("E3F3F5", "93BFE0", VEIL),
        ("CFC2C0", "7C86AA", VEIL),
        ("D8D2B0", "7E9AA0", VEIL),
        ("A8E3DC", "4FA3C4", VEIL),
        ("C08C8C", "6E4560", DARK_VEIL),
        ("B5BFDD", "5566A0", DARK_VEIL),
        ("F6E4E4", "9DB9E0", VEIL),
        ("C7A6E0", "6B55A8", DARK_VEIL),
        ("8C6A9E", "3F3468", DARK_VEIL),
    ];

    public static int WorldCount => Worlds.Length;

    /// <param name="world">1 for the first; those beyond the last begin anew.</param>
    public static SceneObject Create(int world)
    {
        int index = (world - 1) % Worlds.Length;
        string name = $"world{index + 1}";
        (string horizon, string sky, float veil) = Worlds[index];

        return new SceneObject("Backdrop")
        {
            Components =
            [
                new ParallaxGraphic($"{name}-far") { Follow = 0.9f, DrawLayer = DrawLayers.Far, IsSky = true },
                new ParallaxGraphic($"{name}-mid") { Follow = 0.6f, DrawLayer = DrawLayers.Middle },
                new ParallaxGraphic($"{name}-near") { Follow = 0.25f, DrawLayer = DrawLayers.Near, IsSky = true },
                new VeilGraphic { Tint = Color.Hex(horizon).Mixed(Color.Hex(sky), 0.5f).WithAlpha(veil), DrawLayer = DrawLayers.Veil },
                new VignetteGraphic { DrawLayer = DrawLayers.Vignette },
            ],
        };
    }
}
