/*
 * Asks the service on each update how many batches are due; one is enough for OutputReady.
 */
namespace Game.Modes;

public sealed class IdleResourcePropertyHandler(BuildingSave save, IdleResourceProperty data, TowerHallModeService service) : BaseBuildingPropertyHandler(save)
{
    protected override EBuildingSign FindSign() => service.BatchesDue(Save, data) > 0 ? EBuildingSign.OutputReady : EBuildingSign.None;
}
