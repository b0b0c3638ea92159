using Game.Data;

namespace Game.Meta;

/// <summary>The items that are picked for a merge: the main item at position 0, then the materials. They stay in the inventory.</summary>
public sealed class MergeBench
{
    private readonly EquippableItem?[] positions = new EquippableItem?[MergeService.Materials + 1];

    public event Action? Changed;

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
    public bool Pick(EquippableItem item)
    {
        if (IsMerging || IsFullItem || IsLocked(item) || item.EquipmentRarity >= ERarity.Ultimate)
            return false;

        Set(Array.IndexOf(positions, null), item);
        Changed?.Invoke();
        return true;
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

        Changed?.Invoke();
    }

    public void Clear()
    {
        IsMerging = false;
        Remove(0);
    }

    private void Set(int position, EquippableItem? item)
    {
        if ((item ?? positions[position])?.EquipmentSave is { } record)
            (record.IsSourceCrafting, record.IsMaterialCrafting) = (item != null && position == 0, item != null && position > 0);
        positions[position] = item;
    }
}
