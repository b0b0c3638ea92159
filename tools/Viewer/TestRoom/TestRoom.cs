/*
 * Registers a playable test scene and builds it from code. Register must run before the scene is
 * opened by name or a shot is fired, since it adds both the scene and the shot template. Each
 * opening runs Build, which fills the given root with backdrop, floor, platforms, hero and help
 * text. Sprites and colliders are separate objects, so a change to the drawn tiles needs a
 * matching change to the solids.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Visuals;

namespace Viewer;

/// <summary>A room to try the engine in: a hero who runs, jumps, drops through platforms and shoots.</summary>
internal static class TestRoom
{
    public const string NAME = "TestRoom";

    private const int HalfWidth = 20;

    public static void Register(Host host)
    {
        host.Templates.Add(RoomShot.ADDRESS, RoomShot.Create, isReused: true);
        // The lambda captures this counter, so it outlives the call: the first opening builds
        // world 1, the next world 2. Only the backdrop receives it.
        int world = 0;
        Scenes.Add(NAME, root => Build(root, ++world), () => host.Pages.Load("world1"));
    }

    private static void Build(SceneObject root, int world)
    {
        Camera.Main.Limits = new Bounds(new Vector2(-HalfWidth, -10), new Vector2(HalfWidth, 14));
        root.Add(Backdrop.Create(world));
        AddFloor(root);

        foreach ((float x, float y, int length) in new[] { (-6f, 2.2f, 4), (0f, 4.2f, 3), (6f, 2.2f, 5), (12f, 4.4f, 3), (-13f, 3f, 4) })
            AddPlatform(root, x, y, length);

        foreach ((string name, float x) in new[] { ("lamp", -9f), ("pillar", -2.5f), ("lamp", 3f), ("pillar", 10f), ("lamp", 16f) })
            Add(root, $"world1-tiles/{name}", x, 0, order: 1);

        root.Add(new SceneObject("Hero")
        {
            Layer = LayerId.Character,
            LocalPosition = new Vector2(-4, 1),
            Components =
            [
                new Body { GravityFactor = 3.2f },
                new BoxCollider(0.8f, 1.8f) { Offset = new Vector2(0, 0.9f) },
                new Figure(Figures.SkeletonOf("NormalHero"), "NormalHero", "RifleGun") { DrawLayer = DrawLayers.Hero },
                new RoomHero(),
                new RoomCamera(),
            ],
        });

        root.Add(new Canvas
        {
            Children =
            [
                new Label
                {
                    Anchor = Anchor.Top,
                    LocalPosition = new Vector2(0, -0.5f),
                    Style = TextStyle.Label,
                    Text = () => $"A D run   Space jump   S drop   mouse shoot   P pause   T slow motion   N next world   {ShotsInFlight()} shots",
                },
            ],
            Components = [new RoomKeys()],
        });

        // The label's Text is a delegate that calls this, so the count isn't fixed when the room
        // is built.
        static int ShotsInFlight() => Host.Current.Copies.CountInUse(RoomShot.ADDRESS);
    }

    private static void AddFloor(SceneObject root)
    {
        for (int x = -HalfWidth; x < HalfWidth; x++)
        {
            Add(root, x % 5 == 0 ? "world1-tiles/top.grass" : "world1-tiles/top", x + 0.5f, -0.5f);
            // Every second column is mirrored to break up the repetition; -20 % 2 is 0, so
            // negative columns alternate too.
            Add(root, "world1-tiles/fill", x + 0.5f, -1.5f).FacesLeft = x % 2 == 0;

            for (int y = 2; y < 6; y++)
                Add(root, "world1-tiles/deep", x + 0.5f, -y - 0.5f);
        }

        // Spans x -20 to 20 and y -2 to 0, so the walking surface lies at y = 0.
        AddSolid(root, LayerId.Ground, new Vector2(0, -1), new Vector2(HalfWidth * 2, 2), isOneWay: false);
        // The walls stand just outside the floor, with inner faces at x = -20 and 20, and reach
        // from y -2 to 22.
        AddSolid(root, LayerId.Ground, new Vector2(-HalfWidth - 0.5f, 10), new Vector2(1, 24), isOneWay: false);
        AddSolid(root, LayerId.Ground, new Vector2(HalfWidth + 0.5f, 10), new Vector2(1, 24), isOneWay: false);
    }

    private static void AddPlatform(SceneObject root, float x, float y, int length)
    {
        for (int i = 0; i < length; i++)
        {
            bool isEnd = i == 0 || i == length - 1;
            // The right end reuses the left end's sprite, mirrored.
            Add(root, isEnd ? "world1-tiles/plat.left" : "world1-tiles/plat", x + i + 0.5f, y - 0.5f).FacesLeft = i == length - 1;
        }

        // Dividing by 2f keeps the half: x 6 and length 5 give centre 8.5, spanning 6 to 11.
        // Lowering the centre by half the thickness puts the top exactly at y.
        AddSolid(root, LayerId.Platform, new Vector2(x + length / 2f, y - 0.2f), new Vector2(length, 0.4f), isOneWay: true);
    }

    private static void AddSolid(SceneObject root, int layer, Vector2 centre, Vector2 size, bool isOneWay) => root.Add(new SceneObject("Solid")
    {
        Layer = layer,
        LocalPosition = centre,
        Components = [new BoxCollider(size.X, size.Y) { IsOneWay = isOneWay }],
    });

    private static SceneObject Add(SceneObject root, string sprite, float x, float y, int order = 0) => root.Add(new SceneObject(sprite)
    {
        LocalPosition = new Vector2(x, y),
        Components = [new SpriteGraphic(sprite) { DrawLayer = DrawLayers.Ground, Order = order }],
    });
}
