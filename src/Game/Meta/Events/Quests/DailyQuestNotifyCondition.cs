/*
 * Holds while QuestService finds a quest or chest to claim.
 */
using Game.Core;

namespace Game.Meta;

public sealed class DailyQuestNotifyCondition(QuestService quests) : NotifyCondition
{
    public override bool Validate() => quests.CanReceive();
}
