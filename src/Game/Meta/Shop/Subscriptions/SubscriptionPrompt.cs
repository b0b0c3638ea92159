using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>Offers the subscriptions to a player without one, once per session.</summary>
internal sealed class SubscriptionPrompt(SubscriptionService subscriptions, ButtonFeatureSave features)
{
    private bool isShowedSubscription;

    /// <summary>Null when none is due. It counts as shown only when its turn has come.</summary>
    public INotifyQueue? Create()
    {
        if (isShowedSubscription || !features.IsUnlock(EFeature.Subscription) || subscriptions.IsActiveAny)
            return null;

        return new NotifyQueueShowPanel<UISubscriptionPanel>(Show, "Subscription");
    }

    private void Show(UISubscriptionPanel panel)
    {
        isShowedSubscription = true;
        panel.Show();
    }
}
