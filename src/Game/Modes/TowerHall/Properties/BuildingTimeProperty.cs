using Game.Core;

namespace Game.Modes;

/// <summary>A time that is only shown.</summary>
/// <param name="BuildingTime">In seconds.</param>
public sealed record BuildingTimeProperty(int BuildingTime) : BuildingProperty(EBuildingProperty.BuildingTime_Key)
{
    public override string GetDescription() => TimeSpan.FromSeconds(BuildingTime).ConvertTimeToString(isLowerCase: true);
}
