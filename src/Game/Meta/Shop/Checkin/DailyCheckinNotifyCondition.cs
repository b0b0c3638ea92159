/*
 * Holds until the current day's reward is claimed, plainly or doubled.
 */
using Game.Core;

namespace Game.Meta;

public sealed class DailyCheckinNotifyCondition(DailyCheckinService checkin) : NotifyCondition
{
    public override bool Validate() => checkin.CanClaim;
}
