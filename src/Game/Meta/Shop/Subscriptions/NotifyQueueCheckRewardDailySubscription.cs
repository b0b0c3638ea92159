using Game.Core;
using Game.UI;

namespace Game.Meta;

/// <summary>Pays and shows today's rewards of the running subscriptions.</summary>
public sealed class NotifyQueueCheckRewardDailySubscription(SubscriptionService subscriptions) : NotifyQueueCheckOffer("CheckRewardDailySubscription", rest: 0)
{
    protected override Panel? Open()
    {
        if (subscriptions.ClaimDaily() is not { Count: > 0 } loot)
            return null;

        UIRewardPanel panel = PanelManager.ShowRewards(loot, isLoot: false);
        panel.SetTitle(LocalizeText.GetLocalize("Common/Title_Subscription_DailyReward"));
        return panel;
    }
}
