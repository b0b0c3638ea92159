using System.Numerics;
using Engine;
using Game.Core;
using Game.Visuals;

namespace Viewer;

/// <summary>A world's landscape, ground and props with somebody in it, to judge whether he stands out.</summary>
internal sealed class LandscapePage : Page
{
    private const int HalfWidth = 13;

    private static readonly (string Name, float X, float Y, float Size)[] Props =
    [
        ("props/arch", -3.6f, 0, 1), ("props/statue", 7.9f, 0, 0.9f), ("props/column", -8.8f, 0, 1), ("props/banner", 3.1f, 3.9f, 0.9f),
        ("props/lantern", 2.6f, 0, 1), ("props/urn", -7.4f, 0, 0.9f), ("plants/bush", 6.5f, 0, 1), ("plants/fern", -2, 0, 0.8f),
        ("plants/flowers", 0.9f, 0, 1), ("plants/tuft", -6.4f, 0, 1), ("plants/vine", -8.3f, 3, 0.8f), ("tiles/lamp", -7.6f, 3, 0.8f),
    ];

    public override string Address => "World/1";
    public override string Shows => "the landscape, ground and props of a world, 1 to 11";

    public override void Build(SceneObject root, string address)
    {
        int world = int.TryParse(RestOf(address), out int number) ? number : 1;
        Camera.Main.Teleport(new Vector2(0, 3.2f));
        root.Add(Backdrop.Create(world));

        for (int x = -HalfWidth; x < HalfWidth; x++)
        {
            AddTile(root, world, x % 5 == 0 ? "top.grass" : "top", x, 0);

            for (int y = 1; y < 4; y++)
                AddTile(root, world, y == 1 ? "fill" : "deep", x, -y, facesLeft: (x + y) % 2 == 0);
        }

        AddRow(root, world, "plat.left", "plat", -9, 3, length: 3);
        AddRow(root, world, "bridge.left", "bridge", 2, 4, length: 6);

        foreach ((string name, float x, float y, float size) in Props)
        {
            SceneObject prop = Add(root, $"world{world}-{name}", x, y, DrawLayers.Ground - 1);
            prop.LocalScale = new Vector2(size);
        }

        AddFigure(root, "NormalHero", -0.6f, 0, DrawLayers.Hero, "idle/normal");
        AddFigure(root, "Mossback", 4.6f, 0, DrawLayers.Enemies).FacesLeft = true;
        AddFigure(root, "Logback", 5.2f, 4, DrawLayers.Enemies).FacesLeft = true;
        AddFigure(root, "Duskwing", -2.2f, 5, DrawLayers.Enemies);
    }

    private static void AddRow(SceneObject root, int world, string end, string middle, int left, int top, int length)
    {
        for (int i = 0; i < length; i++)
            AddTile(root, world, i == 0 || i == length - 1 ? end : middle, left + i, top, facesLeft: i == length - 1);
    }

    private static void AddTile(SceneObject root, int world, string name, int x, int top, bool facesLeft = false) =>
        Add(root, $"world{world}-tiles/{name}", x + 0.5f, top - 0.5f, DrawLayers.Ground).FacesLeft = facesLeft;

    private static SceneObject AddFigure(SceneObject root, string name, float x, float y, int layer, string clip = "idle")
    {
        Figure figure = Figures.Create(name);
        figure.DrawLayer = layer;
        figure.Play(0, clip, true);
        return root.Add(new SceneObject(name) { LocalPosition = new Vector2(x, y), Components = [figure] });
    }

    private static SceneObject Add(SceneObject root, string sprite, float x, float y, int layer) => root.Add(new SceneObject(sprite)
    {
        LocalPosition = new Vector2(x, y),
        Components = [new SpriteGraphic(sprite) { DrawLayer = layer }],
    });
}
