using Game.Data;

namespace Game.Meta;

/// <summary>
/// The items that are picked for a merge: the main item at position 0, then the materials. They stay in the inventory.
/// Changes are broadcast by the <c>RarityMerge</c> events.
/// </summary>
public sealed class MergeBench
{
    private readonly EquippableItem?[] positions = new EquippableItem?[MergeService.Materials + 1];

    /// <summary>Null marks a free position.</summary>
    public IReadOnlyList<EquippableItem?> Positions => positions;

    public EquippableItem? SourceItem => positions[0];

    public bool IsFullItem => Array.IndexOf(positions, null) < 0;

    /// <summary>True while the merge animation plays. Items can be neither picked nor removed then.</summary>
    public bool IsMerging { get; set; }

    public EquippableItem[] Picked => [.. positions.OfType<EquippableItem>()];

    public static bool IsPicked(EquippableItem item) => item.EquipmentSave.IsSourceCrafting || item.EquipmentSave.IsMaterialCrafting;

    /// <summary>Whether the item is picked already or cannot join the main item.</summary>
    public bool IsLocked(EquippableItem item) => IsPicked(item) || SourceItem?.EquipmentSave.IsReadyMerge(item.EquipmentSave) == false;

    /// <summary>Puts the item at the first free position, if it may go there.</summary>
    public void Pick(EquippableItem item)
    {
        if (IsMerging || IsFullItem || IsLocked(item) || item.EquipmentRarity >= ERarity.Ultimate)
            return;

        Set(Array.IndexOf(positions, null), item);
        Messenger.Broadcast(EventKey.RarityMerge_UpdateView);
    }

    /// <summary>Frees a position. The materials leave with the main item.</summary>
    public void Remove(int position)
    {
        if (IsMerging)
            return;

        for (int i = 0; i < positions.Length; i++)
        {
            if (i == position || position == 0)
                Set(i, null);
        }

        Messenger.Broadcast(EventKey.RarityMerge_UpdateView);
    }

    public void Clear()
    {
        IsMerging = false;
        Remove(0);
    }

    private void Set(int position, EquippableItem? item)
    {
        if ((item ?? positions[position])?.EquipmentSave is not { } record)
            return;

        (record.IsSourceCrafting, record.IsMaterialCrafting) = (item != null && position == 0, item != null && position > 0);
        positions[position] = item;

        if (item == null)
            Messenger.Broadcast(EventKey.RarityMerge_UnPickItem, record.IdSave);
        if (position == 0 && item == null)
            Messenger.Broadcast(EventKey.RarityMerge_UnPickMainItem);
        else if (position == 0)
            Messenger.Broadcast(EventKey.RarityMerge_PickMainItem, record.IdSave);
    }
}
