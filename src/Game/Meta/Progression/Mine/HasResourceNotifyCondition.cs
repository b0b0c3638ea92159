using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>The wallet holds at least an amount of a resource.</summary>
public sealed class HasResourceNotifyCondition(EResource resource, int require) : NotifyCondition
{
    public override bool Validate() => DataManager.Save.Resources.HasResource(resource, require);
}
