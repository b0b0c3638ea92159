/*
 * Reports RoomForDefenders while a defence save has fewer minions than allowed, say 2 of 3; other
 * saves give None.
 */
namespace Game.Modes;

public sealed class MinionSpawnPropertyHandler(BuildingSave save, MinionSpawnProperty data) : BaseBuildingPropertyHandler(save)
{
    protected override EBuildingSign FindSign() =>
        Save is DefenseBuildingSave tower && tower.MinionPosition.Count < data.MaxSpawnPerMap ? EBuildingSign.RoomForDefenders : EBuildingSign.None;
}
