/*
 * Reports Full only past the limit: with MaxTime 3600, exactly 3600 idle seconds still give None.
 */
namespace Game.Modes;

public sealed class MaxIdleTimePropertyHandler(BuildingSave save, MaxIdleTimeProperty data) : BaseBuildingPropertyHandler(save)
{
    protected override EBuildingSign FindSign() => Save.IdleTime.TotalSeconds > data.MaxTime ? EBuildingSign.Full : EBuildingSign.None;
}
