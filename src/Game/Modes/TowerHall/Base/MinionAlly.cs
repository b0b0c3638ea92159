using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;
using Game.Visuals;

namespace Game.Modes;

/// <summary>The figure of a defender in the player's base, which the player carries about.</summary>
public sealed class MinionAlly : Component, IInteractable
{
    /// <summary>The maximum height of a figure, in units.</summary>
    private const float TallestFigure = 2.3f;

    private static readonly Color Forbidden = Color.Hex("FF5050");

    private Figure figure = null!;

    public string EnemyId { get; private set; } = "";

    /// <summary>Null for a figure that has just left the tray.</summary>
    public DefenseBuildingMinionArmy? Placement { get; private set; }

    /// <summary>Everything except free lawn that no widget covers.</summary>
    public bool IsOnForbiddenGround => !Hillside.CanStandAt(Position) || InteractiveMgr.IsOverScreen(Camera.Main.ToWindow(Position));

    public Color Tint => figure.Tint;

    public static SceneObject Create() => new() { Layer = InteractiveMgr.LayerInteractive, Components = [new MinionAlly(), new BoxCollider { IsTrigger = true }] };

    public static MinionAlly Spawn(EnemySkinEntity skin)
    {
        MinionAlly minion = Scenes.Current.Add(Host.Current.Templates.Create(AddressableName.TH_MinionPrefab)).Get<MinionAlly>();
        minion.Setup(skin);
        return minion;
    }

    /// <summary>Figures that stand lower are nearer, and cover those above.</summary>
    public void SetPosition(DefenseBuildingMinionArmy placement)
    {
        Placement = placement;
        Object.Teleport(placement.Position);
        Object.FacesLeft = placement.X > 0;
        (figure.DrawLayer, figure.Order, figure.Tint) = (DrawLayers.Enemies, (int)(-placement.Y * 100), Color.White);
    }

    public void OnSelectedHandler()
    {
        TowerHallModeManager.Instance!.OpenSetup();
        figure.DrawLayer = DrawLayers.Hero;
        Sounds.Play("Hall/Lift");
    }

    public void OnDraggedHandler(Vector2 point)
    {
        Object.Teleport(point);
        figure.Tint = IsOnForbiddenGround ? Forbidden : Color.White;
    }

    public void OnDeselectedHandler()
    {
        Logger.Log("Minion Drop Fire");
        Host.Current.Get<EventMgr>().FireNow(this, new DropMinionAllyEventArgs(this, IsOnForbiddenGround));
    }

    /// <summary>It returns to its place, or to the tray.</summary>
    public void OnCancelledHandler()
    {
        if (Placement != null)
            SetPosition(Placement);

        Host.Current.Get<EventMgr>().FireNow(this, new DropMinionAllyEventArgs(this, delete: Placement == null));
    }

    private void Setup(EnemySkinEntity skin)
    {
        EnemyId = Object.Name = skin.Id;
        figure = Figures.Create(skin.SkeletonPath);
        if (skin.InitialSkin != "")
            figure.Wear(skin.InitialSkin);

        Bounds box = figure.Skeleton.Box;
        float scale = MathF.Min(1, TallestFigure / (box.Size.Y * Renderer.ART_UNIT));
        Vector2 size = box.Size * Renderer.ART_UNIT * scale;

        // A flyer's origin is its middle, so it hovers above its shadow.
        float lift = skin.Enemy.MonsterTags.Contains(ETag.EnemyFly) ? 0.4f - box.Bottom * Renderer.ART_UNIT : 0;
        Object.Add(new SceneObject("Model") { LocalPosition = new Vector2(0, lift), LocalScale = new Vector2(scale), Components = [figure] });
        Object.Add(new SpriteGraphic("hall-parts/shadow") { DrawLayer = DrawLayers.Pickups });
        figure.Play(0, "idle", loops: true);
        figure.TimeScale = Dice.Range(0.85f, 1.15f);

        BoxCollider handle = Get<BoxCollider>();
        (handle.Size, handle.Offset) = (new Vector2(MathF.Min(size.X, 1.6f), size.Y + lift), new Vector2(0, (size.Y + lift) / 2));
    }
}
