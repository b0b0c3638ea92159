using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>Offers the subscriptions when a player without one comes home, once per session.</summary>
internal sealed class SubscriptionPrompt(SubscriptionService subscriptions, ButtonFeatureSave features)
{
    private bool isShowedSubscription;

    /// <summary>Completes when the pop-up closes; false when none was due.</summary>
    public async Task<bool> Show()
    {
        if (isShowedSubscription || !features.IsUnlock(EFeature.Subscription) || subscriptions.IsActiveAny || PanelManager.Instance is not { } manager)
            return false;

        isShowedSubscription = true;
        UISubscriptionPanel panel = PanelManager.Open<UISubscriptionPanel>();
        await manager.Until(() => !panel.IsOpen);
        return true;
    }
}
