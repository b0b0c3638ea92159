/*
 * Builds the scene of the home screen: backdrop, ground, portal and two idle figures, with the
 * panel on top. The world is laid out around x = 0 with the ground's surface at y = 0. The canvas
 * is added before MockHomePanel is opened, so that the panel has a place to go. The figures only
 * stand and play their idle clip; taps are dealt with by the panel.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.UI;

namespace Viewer;

/// <summary>The home screen as a picture shows it best, with everything on it alive: it can be clicked through.</summary>
internal static class MockHome
{
    private const int HALF_WIDTH = 14;

    public static void Build(SceneObject root)
    {
        Camera.Main.Teleport(new Vector2(0, 2.6f));
        root.Add(Backdrop.Create(1));

        for (int x = -HALF_WIDTH; x < HALF_WIDTH; x++)
        {
            string surface = x % 4 == -1 ? "top.grass" : "top";
            Add(root, $"world1-tiles/{surface}", x + 0.5f, -0.5f, 1, DrawLayers.Ground);
            // Rows -1 and -2 are plain fill, -3 to -5 the deep tile; each tile's centre lies half
            // a unit below its row's number.
            for (int y = -1; y > -6; y--)
                Add(root, y > -3 ? "world1-tiles/fill" : "world1-tiles/deep", x + 0.5f, y - 0.5f, 1, DrawLayers.Ground);
        }

        foreach ((string name, float x, float size) in new[]
        {
            ("lamp", -7.3f, 1.3f), ("pillar", -2.8f, 1.6f), ("pillar", 2.8f, 1.6f), ("lamp", 3.9f, 1.4f), ("lamp", 6.7f, 1.2f),
        })
        {
            Add(root, $"world1-tiles/{name}", x, 0, size, DrawLayers.Ground - 1);
        }

        // The swirl turns about its own middle, the rest stands on the ground.
        foreach (string part in new[] { "portal.glow", "portal.field", "portal.swirl", "portal.frame" })
            Add(root, $"pickups/{part}", 0, part is "portal.glow" or "portal.swirl" ? 2 : 0, 1.65f, DrawLayers.Pickups);

        Actor(root, "NormalHero", -5.2f, 1.85f).Wear("RifleGun");
        SceneObject foe = Actor(root, "Mossback", 5.3f, 1.5f).Object;
        foe.FacesLeft = true;

        root.Add(PanelManager.CreateCanvas());
        PanelManager.Open<MockHomePanel>();
    }

    /// <summary>
    /// Returns the figure so that the caller can dress it or reach its object to turn it.
    /// </summary>
    private static Figure Actor(SceneObject root, string name, float x, float size)
    {
        Figure figure = Figures.Create(name);
        figure.DrawLayer = DrawLayers.Hero;
        SceneObject built = new(name) { LocalPosition = new Vector2(x, 0), LocalScale = new Vector2(size), Components = [figure] };
        built.Add(new GroundShadow { Width = 1.4f });
        root.Add(built);
        // Clip names differ by figure: "idle/normal" for the hero, "idle" for the other one.
        figure.Play(0, name == "NormalHero" ? "idle/normal" : "idle", true);
        return figure;
    }

    private static void Add(SceneObject root, string sprite, float x, float y, float size, int layer) => root.Add(new SceneObject(sprite)
    {
        LocalPosition = new Vector2(x, y),
        LocalScale = new Vector2(size),
        Components = [new SpriteGraphic(sprite) { DrawLayer = layer }],
    });
}
