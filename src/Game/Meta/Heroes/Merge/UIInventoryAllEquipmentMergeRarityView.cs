using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The candidates of a merge: all items, those that can be merged first. Items that cannot join the main item are locked.</summary>
public sealed class UIInventoryAllEquipmentMergeRarityView(MergeBench bench, MergeService merge) : UIInventoryBag("Merge/Candidates")
{
    /// <summary>The new item appears in the list only after the merge animation.</summary>
    protected override bool IsFrozen => bench.IsMerging;

    protected internal override void OnSlotClick(EquippableItem item)
    {
        if (bench.IsLocked(item))
            return;

        if (item.EquipmentRarity >= ERarity.Ultimate)
        {
            PanelManager.ShowNotice("Notice/Notice.MergeRarityPickMaxRarity", translate: true, ENotice.OnlyYes);
            return;
        }

        Logger.Log($"Pick item {item} to merge");
        Messenger.Broadcast(EventKey.RarityMerge_PickItem, item);
    }

    protected internal override void Decorate(UIInventorySlot slot, UIGeneralEquipmentIcon icon)
    {
        icon.SetPicked(MergeBench.IsPicked(icon.Item!));
        icon.SetLocked(bench.IsLocked(icon.Item!));
        icon.MarksWorn = true;
        slot.SetNoti(merge.CanMerge(icon.Item!));
    }

    protected override IEnumerable<EquippableItem> Select(IEnumerable<EquippableItem> all) => all
        .OrderByDescending(merge.CanMerge)
        .ThenByDescending(static item => item.EquipmentRarity)
        .ThenBy(static item => item.Id, StringComparer.Ordinal);
}
