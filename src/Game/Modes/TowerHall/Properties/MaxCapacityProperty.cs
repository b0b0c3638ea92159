using Game.Core;
using Game.Data;

namespace Game.Modes;

/// <summary>The most of a resource that the player can hold.</summary>
public sealed record MaxCapacityProperty(EResource Resource, long Capacity) : BuildingProperty(EBuildingProperty.MaxCapacity_Key)
{
    public override string Name => Resource.GetLocalize();

    public override string GetDescription() => Capacity.TruncateValue();
}
