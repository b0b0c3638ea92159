namespace Game.Modes;

public sealed class MaxIdleTimePropertyHandler(BuildingSave save, MaxIdleTimeProperty data) : BuildingPropertyHandler(save)
{
    protected override EBuildingSign FindSign() => Save.IdleTime.TotalSeconds > data.MaxTime ? EBuildingSign.Full : EBuildingSign.None;
}
