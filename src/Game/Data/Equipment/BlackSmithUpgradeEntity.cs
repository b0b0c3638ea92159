namespace Game.Data;

/// <summary>What it costs to raise an item of one slot to one level.</summary>
public sealed class BlackSmithUpgradeEntity
{
    public EEquipment EquipmentType { get; init; }

    [Column("EnhanceLevel")]
    public int Level { get; init; }

    [Within(1)]
    public int EnhanceGold { get; init; }

    [Column("ResourceType")]
    public EResource FragmentType { get; init; }

    [Within(1)]
    public int ResourceCost { get; init; }

    public ResourceData GoldCost => new(EResource.Gold, EnhanceGold);

    public ResourceData MaterialCost => new(FragmentType, ResourceCost);
}
