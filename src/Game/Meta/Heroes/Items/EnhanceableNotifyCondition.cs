using Game.Core;

namespace Game.Meta;

/// <summary>Holds when a worn item can be enhanced right now.</summary>
public sealed class EnhanceableNotifyCondition : NotifyCondition
{
    private readonly BlacksmithService blacksmith = Host.Current.Get<BlacksmithService>();

    public override bool Validate() => blacksmith.CanEnhanceWornItem();
}
