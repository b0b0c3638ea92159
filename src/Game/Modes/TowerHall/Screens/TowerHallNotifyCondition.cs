using Game.Core;

namespace Game.Modes;

/// <summary>A red dot while a raid can be started or the base has something to do.</summary>
public sealed class TowerHallNotifyCondition(TowerHallModeService hall, TowerHallMapSave map) : NotifyCondition
{
    public override bool Validate() => ((map.PlayFreeLeft > 0 || map.PlayAdLeft > 0) && map.CanAttack) || hall.HasNotify;
}
