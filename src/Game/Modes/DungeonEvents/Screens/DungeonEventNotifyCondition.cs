using Game.Core;

namespace Game.Modes;

/// <summary>A red dot while a free play of a resource dungeon is waiting.</summary>
public sealed class DungeonEventNotifyCondition : NotifyCondition
{
    public override bool Validate() => Host.Current.Get<DungeonEventService>().HasFreePlay;
}
