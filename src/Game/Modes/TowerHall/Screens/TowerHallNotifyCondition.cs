using Game.Core;

namespace Game.Modes;

/// <summary>A red dot while a raid can be started or the base has something to do.</summary>
public sealed class TowerHallNotifyCondition(TowerHallModeService hall) : NotifyCondition
{
    public override bool Validate() => hall.HasNotify;
}
