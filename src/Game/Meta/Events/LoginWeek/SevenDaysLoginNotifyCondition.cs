/*
 * Holds while the current day's reward is unclaimed, read afresh through the service.
 */
using Game.Core;

namespace Game.Meta;

public sealed class SevenDaysLoginNotifyCondition(SevenDaysLoginService login) : NotifyCondition
{
    public override bool Validate() => login.CanClaim;
}
