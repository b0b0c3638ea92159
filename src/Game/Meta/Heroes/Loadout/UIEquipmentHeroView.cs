/*
 * Builds the hero's side of the loadout and keeps its figures in step with the player's choices.
 * One slot widget is made for each equipment type, and the side columns and SlotOf share these
 * same objects. OnRefresh compares the picked hero and the worn drone with what is on display and
 * reloads a figure only when they differ. The drone is read from its slot, which tracks the worn
 * items itself.
 */
using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The player's hero on a pedestal with the worn drone, three slots at each side, and damage and health below.</summary>
public sealed class UIEquipmentHeroView : Widget
{
    /// <summary>With the ears of the hood, the hero is 450 high.</summary>
    private const float HeroHeight = 420;

    private readonly UserSave user;
    private readonly Dictionary<EEquipment, UIInventoryEquipmentSlot> slotEquipmentsUI;
    private readonly UIPlayerActor uiActor = new() { FigureHeight = HeroHeight };
    private readonly UIActor uiDrone = new() { FigureHeight = 100, Anchor = Anchor.Bottom, At = new Vector2(-262, 580) };
    private readonly WidgetEffect hover;
    /// <summary>
    /// The id on display, null for no drone. It starts as null, so an empty drone slot causes no
    /// call to ShowDrone.
    /// </summary>
    private string? shownDrone;

    public UIEquipmentHeroView(UserSave user, LoadoutService loadout, BlacksmithService blacksmith)
    {
        this.user = user;
        // Has to come before Children is built, because SlotColumn looks its slots up here.
        slotEquipmentsUI = Enum.GetValues<EEquipment>().ToDictionary(static type => type, type => new UIInventoryEquipmentSlot(type, loadout, blacksmith));
        hover = uiDrone.AddEffect();
        Size = new Vector2(1000, 850);
        Children =
        [
            new Widget
            {
                Anchor = Anchor.Fill,
                Components = [new UITweenFadeMove { Offset = new Vector2(0, -120) }],
                Children = [new UIHeroPedestal(uiActor) { Anchor = Anchor.Bottom, At = new Vector2(0, 100) }, uiDrone],
            },
            new UIInventoryHeroInfoView(() => user.HeroSaves[user.Hero]) { Anchor = Anchor.Top, Components = [new UITweenFadeMove { Offset = new Vector2(0, 160) }] },
            SlotColumn(Anchor.Left, -1, EEquipment.MainWeapon, EEquipment.Drone, EEquipment.Necklace),
            SlotColumn(Anchor.Right, 1, EEquipment.Helmet, EEquipment.Armor, EEquipment.Boot),
            new Row
            {
                Anchor = Anchor.Bottom,
                At = new Vector2(10, 30),
                Spacing = 56,
                Components = [new UITweenFadeMove { Offset = new Vector2(0, -120), DelayIn = 0.05f }],
                Children = [new UIStatItem(StatKey.Dmg), new UIStatItem(StatKey.Hp)],
            },
        ];
    }

    public UIInventoryEquipmentSlot SlotOf(EEquipment type) => slotEquipmentsUI[type];

    protected override void OnCreated() => Listen(EventKey.EquipItem, (_, _) => uiActor.Cheer());

    protected override void OnRefresh()
    {
        if (uiActor.Hero != user.Hero)
            uiActor.Show(user.Hero);

        string? drone = slotEquipmentsUI[EEquipment.Drone].Item?.Id;
        if (drone != shownDrone)
            ShowDrone(drone);
        // The two axes swing at different rates, up to 8 sideways and 12 up and down, so the drone
        // wanders instead of moving along a straight line.
        hover.Shift = new Vector2(8 * (float)Math.Sin(RealTime.Now * 0.9), 12 * (float)Math.Sin(RealTime.Now * 1.6));
    }

    private void ShowDrone(string? id)
    {
        // Recorded before the figure changes, so that the next refresh sees no difference and does
        // not load the drone again.
        shownDrone = id;
        if (id == null)
            uiDrone.Clear();
        else
            uiDrone.Show($"{id}Drone");
    }

    /// <summary>
    /// The side sets the direction of the entry offset: -1 gives -160 for the left column, 1 gives
    /// 160 for the right one.
    /// </summary>
    private Column SlotColumn(Anchor anchor, float side, params EEquipment[] types) => new()
    {
        Anchor = anchor,
        At = new Vector2(0, -10),
        Margin = new Edges(16, 0, 16, 0),
        Spacing = 26,
        Components = [new UITweenFadeMove { Offset = new Vector2(side * 160, 0), DelayIn = 0.1f }],
        Children = [.. types.Select(SlotOf)],
    };
}
