using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Home;

/// <summary>
/// The landscape behind the home screen, with the player's hero and an enemy of the selected world. Its ground lies at the
/// height of the gates, whatever the window's shape.
/// </summary>
public sealed class HomeStage : SceneObject
{
    private const int HalfWidth = 21;
    private const int Depth = 8;

    /// <summary>The height of the ground on a screen of the design size, and the share of a taller screen's extra height that is added.</summary>
    private const float FloorLine = 290;
    private const float ShareOfRoom = 0.4f;

    /// <summary>The seconds in which the pictures of a landscape are unpacked.</summary>
    private const float Unpacking = 0.12f;

    private static readonly (string Prop, float X, float Size)[] Props =
    [
        ("lamp", -7.3f, 1.3f), ("pillar", -2.75f, 1.6f), ("pillar", 2.75f, 1.6f), ("lamp", 3.95f, 1.4f), ("lamp", 6.75f, 1.2f), ("pillar", -10.4f, 1.3f), ("lamp", 10.2f, 1.5f),
    ];

    /// <summary>The enemy that faces the hero in each world.</summary>
    private static readonly string[] Natives =
        ["Mossback", "Prickle", "Snowpuff", "Drizzlecap", "Springheel", "Clampguard", "Kettlespout", "Urnling", "Lancelet", "Glintling", "Hollowhelm"];

    private readonly HashSet<int> seen = [];
    private SceneObject? land;
    private SceneObject? hero;
    private string shownFigure = "";
    private string shownGun = "";
    private int world;

    /// <summary>The height of the ground on the screen.</summary>
    public static float Floor => FloorLine + (Screens.Current.Size.Y - Screens.DesignSize.Y) * ShareOfRoom;

    private static UserSave User => DataManager.Save.User;

    /// <summary>Changes the landscape behind a flash.</summary>
    /// <param name="world">1 for the first.</param>
    public void Show(int world)
    {
        if (this.world == world)
            return;

        this.world = world;
        if (land == null)
        {
            seen.Add(world);
            land = Add(CreateLand(world));
        }
        else
        {
            Run(Change(world));
        }
    }

    protected override void OnCreated()
    {
        FitToWindow();
        Add(new SceneObject("Ground") { Layer = LayerId.Ground, LocalPosition = new Vector2(0, -0.5f), Components = [new BoxCollider(2 * HalfWidth, 1)] });
    }

    protected override void OnUpdate(float delta)
    {
        FitToWindow();
        string gun = Gun();
        string figure = User.HeroCurrent.GetFigureName(User.HeroCurrent.GetWornSkin());
        if (shownFigure != figure)
        {
            hero?.Destroy();
            shownFigure = figure;
            hero = Stand(this, HomeActor.Create(figure, new Vector2(1.2f, 2), new HomeActor("idle/normal", "win", "Hero/Jump")), -5.1f, 1.85f);
            shownGun = "";
        }

        if (shownGun != gun)
            hero!.Get<Figure>().Wear(shownGun = gun);
    }

    /// <summary>The pictures of a new landscape are unpacked on other cores while the gates still move.</summary>
    private async Task Change(int world)
    {
        string pictures = $"world{world}";
        if (seen.Add(world))
        {
            PageKeeper.ReadAhead(pictures);
            await Wait(Unpacking);
            Sprites.Load(pictures);
        }

        // The player may have paged on meanwhile.
        if (this.world != world)
            return;

        Camera.Main.Flash(Color.Hex("E9FFF6"), 0.45f);
        land!.Destroy();
        land = Add(CreateLand(world));
    }

    private static string Gun() =>
        DataManager.Save.Inventory.Saves.Find(static item => item.IsEquipped && item.GetEquipment()?.Type == EEquipment.MainWeapon)?.Id ?? EquipmentTable.StarterGun;

    /// <summary>Scales the stage like the widgets and places its ground below the gates.</summary>
    private void FitToWindow()
    {
        Screens screens = Screens.Current;
        float pixelsPerUnit = screens.WindowSize.X / (2 * Camera.HALF_WIDTH);
        LocalScale = new Vector2(Widget.PixelsPerUnit * screens.Scale / pixelsPerUnit);
        Camera.Main.Teleport(new Vector2(0, (screens.WindowSize.Y / 2 - Floor * screens.Scale) / pixelsPerUnit));
    }

    private static SceneObject Stand(SceneObject parent, SceneObject actor, float x, float size)
    {
        actor.LocalPosition = new Vector2(x, 0);
        actor.LocalScale = new Vector2(size);
        return parent.Add(actor);
    }

    private static SceneObject CreateLand(int world)
    {
        SceneObject land = new($"World{world}") { Children = [Backdrop.Create(world)] };
        for (int x = -HalfWidth; x < HalfWidth; x++)
        {
            Put(land, world, x % 4 == -1 ? "top.grass" : "top", new Vector2(x + 0.5f, -0.5f), 1, DrawLayers.Ground);
            for (int y = -1; y > -Depth; y--)
                Put(land, world, y > -3 ? "fill" : "deep", new Vector2(x + 0.5f, y - 0.5f), 1, DrawLayers.Ground).FacesLeft = (x + y) % 2 == 0;
        }

        foreach ((string prop, float x, float size) in Props)
            Put(land, world, prop, new Vector2(x, 0), size, DrawLayers.Ground - 1);

        SceneObject native = HomeActor.Create(Natives[world - 1], new Vector2(1.2f, 1.2f), new HomeActor("idle", "move", "Enemy/Warning"));
        Stand(land, native, 5.35f, 1.55f).FacesLeft = true;
        return land;
    }

    private static SceneObject Put(SceneObject land, int world, string tile, Vector2 place, float size, int layer) => land.Add(new SceneObject(tile)
    {
        LocalPosition = place,
        LocalScale = new Vector2(size),
        Components = [new SpriteGraphic($"world{world}-tiles/{tile}") { DrawLayer = layer }],
    });
}
