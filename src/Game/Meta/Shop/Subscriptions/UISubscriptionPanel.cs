using Game.UI;

namespace Game.Meta;

/// <summary>The pop-up with the banners of both subscriptions.</summary>
public sealed class UISubscriptionPanel : Panel
{
    public UISubscriptionPanel(SubscriptionService subscriptions, SubscriptionTable table) => Content = new UIWindow
    {
        Title = "Subscription/Title",
        HasClose = true,
        Body = UISubscriptionItem.SideBySide(subscriptions, table),
    };
}
