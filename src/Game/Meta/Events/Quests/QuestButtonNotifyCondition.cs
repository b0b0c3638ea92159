/*
 * Holds while a quest, a chest or an achievement can be claimed.
 */
using Game.Core;

namespace Game.Meta;

public sealed class QuestButtonNotifyCondition(QuestService quests, AchievementService achievements) : NotifyCondition
{
    public override bool Validate() => quests.CanReceive() || achievements.CanReceive();
}
