/*
 * Supplies the loadout's choice and order of items to the base bag, which stores the result and
 * draws it. Each rebuild runs Select, which also refreshes the flag behind the quick equip button.
 * Rebuilds come from Show, from a changed inventory version, or from the gear events that
 * OnCreated listens to.
 */
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The loadout's bag: all items that are not worn, with the buttons to sort, quick equip and merge.</summary>
public sealed class UIInventoryAllEquipmentView : UIInventoryBag
{
    private readonly LoadoutService loadout;
    private bool isBySlot;
    /// <summary>
    /// Cached by Select because IsShown is a callback and the search goes through the whole
    /// inventory. It is only as fresh as the last rebuild, so whatever can change the answer has to
    /// trigger one.
    /// </summary>
    private bool hasStronger;

    public UIInventoryAllEquipmentView(LoadoutService loadout, MergeService merge) : base("Loadout/Bag")
    {
        this.loadout = loadout;
        Well.Add(new UIEmptyState("gear/unknown", "Loadout/Empty") { IsShown = () => Items.Count == 0 });
        AddTools(
            new UIToolButton("ButtonSortRarity", "features-2/sort")
            {
                Text = () => LocalizeText.GetLocalize(isBySlot ? "Loadout/BySlot" : "Loadout/ByRarity"),
                Clicked = SwitchOrder,
            },
            new Widget { Grow = 1 },
            new UIToolButton("ButtonMergeRarity", "gear/merge")
            {
                Key = "Merge/Title",
                IsShown = merge.HasAnyMerge,
                Components = [new MergeableNotiCondition()],
                Children = [new UIBadge()],
                Clicked = OpenMerge,
            },
            new UIToolButton("ButtonQuickEquip", "gear/equip")
            {
                Key = "Loadout/QuickEquip",
                Look = ButtonLook.Primary,
                Sound = "Gear/Equip",
                IsShown = () => hasStronger,
                Clicked = loadout.QuickEquip,
            });
    }

    protected internal override void OnSlotClick(EquippableItem item) => UIEquipmentInfoPanel.Open(item);

    protected override IEnumerable<EquippableItem> Select(IEnumerable<EquippableItem> all)
    {
        hasStronger = loadout.HasStrongerItem();
        // The sorts are stable, so items equal in both slot and rarity keep their inventory order.
        IEnumerable<EquippableItem> unworn = all.Where(static item => !item.IsEquipped);

        // Sorting by numbers uses precompiled code; sorting by an enum is compiled at the first opening.
        return isBySlot
            ? unworn.OrderBy(static item => (int)item.EquipmentType).ThenByDescending(static item => (int)item.EquipmentRarity)
            : unworn.OrderByDescending(static item => (int)item.EquipmentRarity).ThenBy(static item => (int)item.EquipmentType);
    }

    protected override void OnCreated()
    {
        // Invalidate only marks the list as outdated, so several events before the next refresh
        // cost a single rebuild.
        Listen(EventKey.EquipItem, (_, _) => Invalidate());
        Listen(EventKey.UnEquipItem, _ => Invalidate());
        Listen(EventKey.EnhanceSuccess, _ => Invalidate());
        Listen(EventKey.UpRaritySuccess, Invalidate);
        Listen(EventKey.ReverseEquipment, _ => Invalidate());
    }

    private void SwitchOrder()
    {
        isBySlot = !isBySlot;
        // Rebuilds at once instead of through Invalidate, so the new order is in place before the
        // scroll and the broadcast.
        Show();
        ScrollToTop();
        Messenger.Broadcast(EventKey.SortItemRarity);
    }

    private void OpenMerge()
    {
        // The bag has to sit inside a panel, since that panel is the one that is left for the
        // merge screen.
        Panel screen = FindAbove<Panel>()!;
        screen.Run(screen.LeaveFor<UIMergeRarityPanel>());
    }
}
