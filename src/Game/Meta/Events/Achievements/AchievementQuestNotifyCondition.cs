using Game.Core;

namespace Game.Meta;

public sealed class AchievementQuestNotifyCondition(AchievementService achievements) : NotifyCondition
{
    public override bool Validate() => achievements.CanReceive();
}
