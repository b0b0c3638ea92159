/*
 * Reports Full when the wallet has the capacity's amount of the resource, whatever the building's
 * save holds.
 */
using Game.Data;

namespace Game.Modes;

public sealed class MaxCapacityPropertyHandler(BuildingSave save, MaxCapacityProperty data, ResourcesSave wallet) : BaseBuildingPropertyHandler(save)
{
    protected override EBuildingSign FindSign() => wallet.HasResource(data.Resource, data.Capacity) ? EBuildingSign.Full : EBuildingSign.None;
}
