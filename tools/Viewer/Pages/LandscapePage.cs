/*
 * Draws a world's backdrop, tiles, props and figures without a real map. Build lays the floor, a
 * platform and a bridge from tiles, spreads the props, and stands the hero and up to four enemies
 * on them. The small Add methods turn tile positions and names into objects, and the last Add
 * makes the sprites for tiles and props. The places of enemies and rows are fixed numbers that
 * must fit together.
 */
using System.Numerics;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Visuals;

namespace Viewer;

/// <summary>A world's landscape, ground and props with somebody in it, to judge whether he stands out.</summary>
internal sealed class LandscapePage : Page
{
    private const int HalfWidth = 13;

    /// <summary>
    /// The second stands on the bridge, whose top is at 4, and the third on the platform at 3; the
    /// others stand on the floor. If a row moves in Build, its enemy must move too.
    /// </summary>
    private static readonly Vector2[] EnemyPlaces = [new(4.6f, 0), new(5.2f, 4), new(-7.6f, 3), new(-4.6f, 0)];

    public override string Address => "World/1";
    public override string Shows => "the landscape, ground, props and enemies of a world, 1 to 11";

    public override void Build(SceneObject root, string address)
    {
        // Falls back to the first world when no number is given.
        int world = int.TryParse(RestOf(address), out int number) ? number : 1;
        Camera.Main.Teleport(new Vector2(0, 3.2f));
        root.Add(Backdrop.Create(world));

        for (int x = -HalfWidth; x < HalfWidth; x++)
        {
            // Puts grass on the columns -10, -5, 0, 5 and 10. The remainder of a negative number
            // is negative too, but it is still 0 at the multiples.
            AddTile(root, world, x % 5 == 0 ? "top.grass" : "top", x, 0);

            for (int y = 1; y < 4; y++)
                AddTile(root, world, y == 1 ? "fill" : "deep", x, -y, facesLeft: (x + y) % 2 == 0);
        }

        AddRow(root, world, "plat.left", "plat", -9, 3, length: 3);
        AddRow(root, world, "bridge.left", "bridge", 2, 4, length: 6);

        AddProps(root, $"world{world}-props", DrawLayers.Ground - 2);
        AddProps(root, $"world{world}-plants", DrawLayers.Ground - 1);
        AddFigure(root, "NormalHero", -0.6f, 0, DrawLayers.Hero, "idle/normal");

        // Pairs names with places until either runs out, so a world with two figures shows two.
        // Those on the right look left, towards the middle.
        foreach ((string name, Vector2 place) in EnemiesOf(world).Zip(EnemyPlaces))
            AddFigure(root, name, place.X, place.Y, DrawLayers.Enemies).FacesLeft = place.X > 0;
    }

    /// <summary>The figures of the world's own picture group, ordinary enemies first; those of the first world if it has none.</summary>
    private static string[] EnemiesOf(int world) =>
        Figures.Names.Where(name => Figures.SkeletonOf(name).PictureGroups.Contains($"world{world}")).ToArray() is [_, ..] own
            ? own
            : ["Mossback", "Logback", "Ferntail", "Roothorn"];

    /// <summary>Spreads the parts of a drawing over the floor. Those that hang go to the top of the view.</summary>
    private static void AddProps(SceneObject root, string drawing, int layer)
    {
        IReadOnlyList<Sprite> parts = Sprites.PartsOf(drawing);
        foreach ((int index, Sprite part) in parts.Index())
            Add(root, part.Name, ((index + 0.5f) / parts.Count - 0.5f) * 19, new MapProp(default, part, 1).Hangs ? 8.5f : 0, layer);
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
