using Game.Core;

namespace Game.Meta;

/// <summary>Holds when the bag has a stronger item than a worn one, or any item for an empty slot.</summary>
public sealed class StrongerEquipmentNotifyCondition : NotifyCondition
{
    private readonly LoadoutService loadout = Host.Current.Get<LoadoutService>();

    public override bool Validate() => loadout.HasStrongerItem();
}
