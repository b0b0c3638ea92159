using Game.Data;

namespace Game.Modes;

/// <summary>What a raider gains who destroys a whole camp with a hall of this level.</summary>
public sealed record StealResourceProperty(LootParams Resource) : BuildingProperty(EBuildingProperty.Steal_Key)
{
    public override string KeyPrefab => "";
}
