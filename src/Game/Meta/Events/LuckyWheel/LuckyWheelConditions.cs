/*
 * Answers, afresh at each Validate, whether the wheel has a free gift, a milestone reward, a
 * mission reward or a turn waiting, by asking the service or wallet that knows.
 */
using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>Today's free gift waits.</summary>
public sealed class LuckyWheelCondition_CanClaimBundleLogin(LuckyWheelService wheel) : NotifyCondition
{
    public override bool Validate() => !wheel.IsClaimedBundleLogin;
}

public sealed class LuckyWheelCondition_CanClaimCumulativeReward(LuckyWheelService wheel) : NotifyCondition
{
    public override bool Validate() => wheel.CanClaimCumulativeReward;
}

public sealed class LuckyWheelNotifyCondition_CanClaimMission(LuckyWheelMissionService missions) : NotifyCondition
{
    public override bool Validate() => missions.CanReceive;
}

/// <summary>The player can turn the wheel.</summary>
public sealed class LuckyWheelNotifyCondition_HasWindKey(ResourcesSave wallet) : NotifyCondition
{
    /// <summary>
    /// One key is enough, since CostOf asks for as many keys as turns.
    /// </summary>
    public override bool Validate() => wallet.HasResource(EResource.WindKey, 1);
}
