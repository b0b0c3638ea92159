/*
 * Holds while at least one reached gift is still unclaimed.
 */
using Game.Core;

namespace Game.Meta;

public sealed class PlayGiftNotifyCondition(PlayGiftService gifts) : NotifyCondition
{
    public override bool Validate() => gifts.CanClaimAny;
}
