using Game.UI;

namespace Game.Meta;

/// <summary>The shop's page with the banners of both subscriptions.</summary>
public sealed class UISubscriptionPage : UIContentTab
{
    public UISubscriptionPage(SubscriptionService subscriptions, SubscriptionTable table) => Add(UISubscriptionItem.SideBySide(subscriptions, table));
}
