/*
 * Keeps a plate over one building as the camera moves. The constructor builds the widgets, whose
 * delegates poll the building, its save, the service and the manager. OnRefresh then works out the
 * position on the screen, sets the touch mode and moves the camera when the plate gains focus. The
 * plate and the sign are kept as fields because OnRefresh needs the one to detect focus and the
 * other to measure the room at the side.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>The plate over a building: its level and name, the bar of running work, and signs for what it offers.</summary>
public sealed class UIBuilding : Column
{
    /// <summary>The space for the shield and the sign beside the plate.</summary>
    private const float SideRoom = 34;
    private const float SignRoom = 110;

    private readonly BuildingBase building;
    private readonly TowerHallModeManager manager;
    private readonly UIBaseButton plate;
    private readonly Image sign;
    /// <summary>
    /// The focus at the previous refresh, kept to notice the moment when the plate gains it.
    /// </summary>
    private bool wasFocused;

    public UIBuilding(BuildingBase building, TowerHallModeManager manager)
    {
        (this.building, this.manager) = (building, manager);
        TowerHallModeService service = Host.Current.Get<TowerHallModeService>();
        (Anchor, Pivot, Spacing) = (Anchor.Center.By(0.5f, 0), new Vector2(0.5f, 0), 4);

        sign = Sign();
        plate = new UIBaseButton
        {
            Name = $"Plate{building.Type}",
            Look = ButtonLook.None,
            Height = 60,
            Padding = default,
            Clicked = () => manager.OpenBuilding(building),
            Children =
            [
                new Plate(Kit.Pill)
                {
                    Anchor = Anchor.Fill,
                    Children = [new Label { Key = $"TowerHall/Title_Tower_{building.Type}", Style = TextStyle.Label, Margin = new Edges(62, 0, 26, 2) }],
                },
                new UILevelShield(() => building.State == EBuildingState.NotBuild ? 0 : building.Level) { Anchor = Anchor.Left.By(0.25f, 0.5f) },
                new Image("hall-parts/upgrade") { Name = "CanUpgrade", Size = new Vector2(44), Anchor = Anchor.TopRight.By(0.55f, 0.6f), IsShown = () => service.CanUpgrade(building.Type) },
                sign,
                Hand(),
            ],
        };
        Children =
        [
            plate,
            new UIProgress
            {
                Width = 210, Amount = () => service.ProgressOf(building.Type), Text = () => $"{building.Save.TimeLeft.AsCountdown()}", IsShown = () => building.Save.IsWorking,
            },
        ];
    }

    protected override void OnRefresh()
    {
        base.OnRefresh();
        Screens screens = Screens.Current;
        // The roof is converted from the world to the window and then to screen units, whose
        // origin is the centre: the picture reaches from -edge to edge.
        Vector2 roof = screens.FromWindow(Camera.Main.ToWindow(building.HealthBarPlace!.Position));

        // The plate of a tall building stays below the currencies, and that of one near a side in the picture until the building leaves it.
        Vector2 edge = screens.Size / 2;
        // The limits for the plate's centre. On a screen 1920 wide, a plate of 210 may go from
        // -821 to 821, or only to 745 while the sign needs its room on the right. Math.Clamp
        // throws if left exceeds right, so the plate and its side rooms must fit the screen's
        // width.
        float left = DrawnArea.Size.X / 2 + SideRoom - edge.X;
        float right = edge.X - DrawnArea.Size.X / 2 - (sign.IsActive ? SignRoom : SideRoom);
        // Zero while the roof is in the picture, otherwise how far it is beyond the edge. With the
        // numbers above, a roof at -1000 gives -40, and the plate moves on from -821 to -861,
        // leaving together with its building.
        float outside = roof.X - Math.Clamp(roof.X, -edge.X, edge.X);
        // The pivot is at the plate's bottom, so its height is subtracted as well to keep its top
        // below the bar.
        At = new Vector2(Math.Clamp(roof.X, left, right) + outside, MathF.Min(roof.Y, edge.Y - UIScreenBar.Room - DrawnArea.Size.Y));
        TouchMode = manager.IsFree ? TouchMode.Open : TouchMode.Transparent;

        bool isFocused = screens.Focused == plate;
        // The camera moves only on the change to focused. Doing it at each refresh would pull the
        // view back for as long as the plate kept the focus.
        if (isFocused && !wasFocused)
            MultiCameraController.Instance!.Reveal(building.Position);
        wasFocused = isFocused;
    }

    /// <summary>The speech bubble beside the plate, which shows the building's sign.</summary>
    private Image Sign()
    {
        // The picture in the bubble is chosen once from the building's type. Later only the bubble
        // around it changes, when the sign becomes Full.
        string content = building.Type switch
        {
            EBuilding.Hall => "icons/gold",
            EBuilding.SteelQuarry => ResourcesLoader.GetSprite(AtlasName.Resources, EResource.Steel)!.Name,
            _ => "ui-kit-4/boss.mask",
        };
        return new Image
        {
            Name = "Sign",
            Size = new Vector2(92),
            Anchor = Anchor.Right.By(-0.12f, 0.5f),
            Components = [new UIHover { Distance = 5 }],
            Sprite = () => building.PropertyController!.Sign == EBuildingSign.Full ? "hall-parts/bubble.full" : "hall-parts/bubble",
            IsShown = () => building.PropertyController!.Sign != EBuildingSign.None && manager.IsFree,
            Children = [new Image(content) { Size = new Vector2(54), At = new Vector2(5, 0) }],
        };
    }

    /// <summary>
    /// Points at the building the tutorial wants pressed. It lets touches through, so the plate
    /// beneath still receives the click.
    /// </summary>
    private Image Hand() => new("ui-kit-5/hand")
    {
        Name = "Hand",
        Size = new Vector2(130),
        Anchor = Anchor.Bottom.By(0, 1),
        At = new Vector2(10, -50),
        TouchMode = TouchMode.Transparent,
        Components = [new UIHover { Distance = 14 }],
        IsShown = () => manager.TutorialTarget == building.Type && manager.IsFree,
    };
}
