using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>Two subscriptions with daily rewards, more gold, experience and energy, and for one of them no ads.</summary>
public sealed class SubscriptionsFeature : Feature
{
    private const int ButtonOrder = 70;
    private const int TabOrder = 20;

    public override void AddTables(DatabaseManager tables) => tables.Add<SubscriptionTable>();

    public override void AddSaves(DatasaveManager saves) => saves.Add<SubscriptionSaves>();

    public override void AddServices(Architecture services) => services.Register<SubscriptionService>();

    public override void Connect(Host host)
    {
        SubscriptionService subscriptions = host.Get<SubscriptionService>();
        SubscriptionTable table = host.Get<SubscriptionTable>();
        ButtonFeatureSave unlocked = host.Get<ButtonFeatureSave>();
        foreach (SubscriptionEntity row in table.Rows)
            host.Get<PurchaseGrants>().Add(row.ProductId, _ => !subscriptions.IsActive(row.Type), _ => subscriptions.Grant(row));

        DataFeatures features = host.Get<DataFeatures>();
        features.IsFreeRewardAd = () => subscriptions.IsFreeRewardAd;
        features.ExtraGoldDungeon = subscriptions.GetExtraGoldDungeon;
        features.ExtraExpDungeon = subscriptions.GetExtraExpDungeon;

        HomeFeatures home = host.Get<HomeFeatures>();
        home.OfferSubscription = new SubscriptionPrompt(subscriptions, unlocked).Create;
        home.Arrivals.Add(() => new NotifyQueueCheckRewardDailySubscription(subscriptions));
        host.Get<HomeButtons>().Add(EHomePlace.Left, ButtonOrder, CreateButton);
        host.GetOrAdd<ShopTabs>().Add(
            new ShopTab(TabOrder, "Subscription", "Common/Title_Subscription", "features/Subscription", () => new UISubscriptionPage(subscriptions, table))
            {
                IsShown = () => unlocked.IsUnlock(EFeature.Subscription),
            });
    }

    private static UIButtonFeature CreateButton() => new(EFeature.Subscription, new UITileButton())
    {
        IsShowOverride = false,
        Components = [new LevelUnlockable("[Subscription]Level_Unlock", 3)],
        Open = static home => home.LeaveFor<UISubscriptionPanel>(),
    };
}
