using Game.Data;

namespace Game.Modes;

/// <summary>The loot for destroying a whole camp whose hall has this level.</summary>
public sealed record StealResourceProperty(LootParams Resource) : BuildingProperty(EBuildingProperty.Steal_Key)
{
    public override string KeyPrefab => "";
}
