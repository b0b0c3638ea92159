/*
 * Holds while the day's free gift is untaken, read afresh through the service.
 */
using Game.Core;

namespace Game.Meta;

public sealed class SevenDaysLoginBundleNotifyCondition(SevenDaysLoginService login) : NotifyCondition
{
    public override bool Validate() => !login.IsClaimedBundleLogin;
}
