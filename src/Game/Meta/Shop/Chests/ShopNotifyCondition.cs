using Game.Core;

namespace Game.Meta;

/// <summary>A chest can be opened with a key or for an ad.</summary>
public sealed class ShopNotifyCondition(ChestService chests) : NotifyCondition
{
    public override bool Validate() => chests.HasFreeChest();
}
