/*
 * Builds the widget tree once in the constructor and fills it on each call of Show, which turns
 * the loadout into a gameplay model and hands its parts to the slots, the actor, the drone and the
 * two stats. The slots are created first and then shared: SlotColumn places them in the tree, and
 * Show fills the same instances. The hero view gets its data through a delegate that reads the
 * hero field.
 */
using System.Numerics;
using Game.Data;
using Game.Meta;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>The animated hero of a loadout with gun, drone, the six equipment slots, damage and health.</summary>
public sealed class UIGuildMemberMainProfile : Widget
{
    /// <summary>
    /// Holds one slot per enum value in ascending order. SlotColumn uses the enum value as the
    /// index, so the values must run from 0 without gaps.
    /// </summary>
    private readonly UIEquipmentPlaceHolder[] equipmentPlaceHolders = [.. Enum.GetValues<EEquipment>().Select(static type => new UIEquipmentPlaceHolder(type))];
    private readonly UIPlayerActor actor = new() { FigureHeight = 380, Skin = static () => null };
    private readonly UIActor drone = new() { FigureHeight = 84, Anchor = Anchor.Bottom, At = new Vector2(-205, 500), Components = [new UIHover()] };
    private readonly UIStatItemNoListener dmgStat = new();
    private readonly UIStatItemNoListener hpStat = new();
    private HeroSave hero = new() { IsUnlocked = true };

    public UIGuildMemberMainProfile()
    {
        Size = new Vector2(860, 760);
        Children =
        [
            new UIHeroPedestal(actor) { Anchor = Anchor.Bottom, At = new Vector2(0, 40) },
            drone,
            new UIInventoryHeroInfoView(() => hero) { Anchor = Anchor.Top },
            SlotColumn(Anchor.Left, EEquipment.MainWeapon, EEquipment.Drone, EEquipment.Necklace),
            SlotColumn(Anchor.Right, EEquipment.Helmet, EEquipment.Armor, EEquipment.Boot),
            new Row { Anchor = Anchor.Bottom, At = new Vector2(10, 8), Spacing = 56, Children = [dmgStat, hpStat] },
        ];
    }

    public void Show(LoadoutModel loadout)
    {
        HeroGameplayDataModel model = loadout.ToGameplayModel();
        // A new object replaces the old one; the info view sees it because its delegate reads the
        // field and not a captured copy.
        hero = new HeroSave { IsUnlocked = true, Type = model.Hero, Level = model.HeroLevel, Star = model.HeroStar };
        foreach (UIEquipmentPlaceHolder slot in equipmentPlaceHolders)
            slot.Set(model.GetEquipment(slot.EquipmentType));

        // A loadout must have a main weapon, whereas the drone below may be missing.
        actor.Gun = model.GetEquipment(EEquipment.MainWeapon)!.Id;
        actor.Show(model.Hero);
        if (model.GetEquipment(EEquipment.Drone) is { } item)
            drone.Show($"{item.Id}Drone");
        else
            drone.Clear();

        dmgStat.SetData(StatKey.Dmg, loadout.Dmg);
        hpStat.SetData(StatKey.Hp, loadout.Hp);
    }

    private Column SlotColumn(Anchor anchor, params EEquipment[] types) =>
        new() { Anchor = anchor, At = new Vector2(0, -30), Margin = new Edges(12, 0), Spacing = 22, Children = [.. types.Select(type => equipmentPlaceHolders[(int)type])] };
}
