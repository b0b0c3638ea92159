/*
 * Builds the staged fight below a given root. Build registers the shot templates, then adds the
 * room, the actors, the pickups and the canvas, and from there the actors run themselves. Actor
 * and Add place single objects, while AddRoom lays the tiles, which are only pictures, and
 * AddSolid the colliders that go with them. The ground's tiles and its colliders are given apart,
 * so a change to one needs the same in the other.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Visuals;

namespace Viewer;

/// <summary>
/// A fight of the first world as a picture shows it best: everybody lives, aims, shoots and is hit, but nobody wins.
/// </summary>
internal static class MockBattle
{
    private const int HalfWidth = 13;

    public static void Build(SceneObject root)
    {
        // Registered before the first actor exists, as the actors fire their shots under these
        // names.
        Host.Current.Templates.Add(MockShot.OURS, () => MockShot.Create("effects/shot.hero", DrawLayers.Shots), isReused: true);
        Host.Current.Templates.Add(MockShot.THEIRS, () => MockShot.Create("effects/shot.enemy", DrawLayers.Effects + 1, Color.Hex("FF2E5F"), 0.34f, 0.12f), isReused: true);
        Host.Current.Templates.Add(MockShot.HUGE, () => MockShot.Create("effects/shot.enemy.big", DrawLayers.Effects + 1, Color.Hex("FF2E5F")), isReused: true);

        Camera.Main.Teleport(new Vector2(0, 3.175f));
        root.Add(Backdrop.Create(1));
        AddRoom(root);

        SceneObject hero = Actor(root, "NormalHero", -5.6f, 0, 1.3f, DrawLayers.Hero, new MockHero());
        hero.Find<Figure>()!.Wear("RifleGun");
        Actor(root, "Mossback", 0.95f, 0, 1.2f, DrawLayers.Enemies, new MockWalker { Reach = 0.6f, Life = 0.45f }).FacesLeft = true;
        Actor(root, "Mossback", -4.6f, 2.8f, 1.2f, DrawLayers.Enemies, new MockWalker { Reach = 0.8f, Life = 0.9f });
        Actor(root, "Logback", -0.15f, 4.1f, 1.2f, DrawLayers.Enemies, new MockShooter { Life = 0.8f }).FacesLeft = true;
        Actor(root, "Duskwing", -3.4f, 5.5f, 0, DrawLayers.Enemies, new MockFlyer());
        Actor(root, "Duskwing", 6.9f, 5.1f, 0, DrawLayers.Enemies, new MockFlyer { Phase = 1.3f }).FacesLeft = true;
        Actor(root, "Elderknot", 3.9f, 0, 3.8f, DrawLayers.Enemies - 1, new MockBoss()).FacesLeft = true;

        foreach ((float x, float y) in new[] { (-6f, 0.34f), (1.75f, 0.34f), (2.25f, 0.58f), (0.95f, 4.46f) })
            Add(root, "pickups/coin", x, y, DrawLayers.Pickups).Add(new MockBob());

        Add(root, "pickups/health", 1.6f, 5.5f, DrawLayers.Pickups).Add(new MockBob());
        root.Add(new MockOthers());
        root.Add(new Canvas { Children = [new MockDisplay()] });
    }

    /// <summary>
    /// The value of feet is the width of the shadow; with 0, as for the flying Duskwings, there is
    /// none.
    /// </summary>
    private static SceneObject Actor(SceneObject root, string name, float x, float y, float feet, int layer, MockActor actor)
    {
        Figure figure = Figures.Create(name);
        figure.DrawLayer = layer;
        SceneObject built = new(name) { LocalPosition = new Vector2(x, y), Components = [figure, actor] };

        if (feet > 0)
            built.Add(new GroundShadow { Width = feet });

        return root.Add(built);
    }

    private static void AddRoom(SceneObject root)
    {
        for (int x = -HalfWidth; x < HalfWidth; x++)
        {
            // Columns left of -7 stand one higher. Column -8 ends that step, so it takes the edge
            // tile "top.left", mirrored to serve as a right edge.
            int top = x < -7 ? 1 : 0;
            string surface = x == -8 ? "top.left" : x % 4 == -1 ? "top.grass" : "top";
            Add(root, $"world1-tiles/{surface}", x + 0.5f, top - 0.5f, DrawLayers.Ground).FacesLeft = x == -8;

            // Mirrors every other tile like a chessboard, so neighbours do not show the same
            // picture the same way round.
            for (int y = top - 1; y >= -3; y--)
                Add(root, y > -2 ? "world1-tiles/fill" : "world1-tiles/deep", x + 0.5f, y - 0.5f, DrawLayers.Ground).FacesLeft = (x + y) % 2 == 0;
        }

        AddSolid(root, 0, 0, HalfWidth * 2);
        // Centre -9 and width 4 cover -11 to -7, so the right end meets the edge of the raised
        // step.
        AddSolid(root, -9, 1, 4);
        AddPlatform(root, -6.7f, 2.8f, 4);
        AddPlatform(root, -1.7f, 4.1f, 3);

        foreach ((string name, float x, float y, float size) in new[]
        {
            ("lamp", -8.8f, 1, 1.1f), ("pillar", -7.64f, 1, 1), ("lamp", 6.6f, 0, 0.9f), ("pillar", 7.4f, 0, 1.15f), ("lamp", -6.05f, 2.8f, 0.7f),
        })
        {
            Add(root, $"world1-tiles/{name}", x, y, DrawLayers.Ground - 1).LocalScale = new Vector2(size);
        }
    }

    private static void AddPlatform(SceneObject root, float left, float top, int length)
    {
        for (int i = 0; i < length; i++)
        {
            // Both ends share one picture, which is mirrored for the right end.
            string part = i == 0 || i == length - 1 ? "plat.left" : "plat";
            Add(root, $"world1-tiles/{part}", left + i + 0.5f, top - 0.5f, DrawLayers.Ground).FacesLeft = i == length - 1;
        }

        // Tiles count from the left, the collider from its middle: left -6.7 and length 4 give
        // -4.7. Dividing by 2f keeps the half of an odd length, so 3 gives 1.5.
        AddSolid(root, left + length / 2f, top, length);
    }

    /// <summary>
    /// Here x is the middle and top the upper side: the box is 0.4 thick, so its centre lies 0.2
    /// lower. A top of 2.8 gives a centre of 2.6.
    /// </summary>
    private static void AddSolid(SceneObject root, float x, float top, float width) => root.Add(new SceneObject("Solid")
    {
        Layer = LayerId.Ground,
        LocalPosition = new Vector2(x, top - 0.2f),
        Components = [new BoxCollider(width, 0.4f)],
    });

    private static SceneObject Add(SceneObject root, string sprite, float x, float y, int layer) => root.Add(new SceneObject(sprite)
    {
        LocalPosition = new Vector2(x, y),
        Components = [new SpriteGraphic(sprite) { DrawLayer = layer }],
    });
}
