using Game.Core;
using Game.Data;

namespace Game.Online;

/// <summary>
/// The entry point for all ads. It applies the free-ad rules, counts every payout and forwards ad revenue. Screens use it
/// through <see cref="UIAdButton"/>.
/// </summary>
public sealed class AdService(
    AdController controller, DataFeatures features, UserSave user, RemoteConfigHandler remote,
    AdRevenueTracker revenue, AnalyticsController analytics, AttributionHandler attribution) : Service
{
    /// <summary>The one place whose ad the premium battle pass skips.</summary>
    public const string BuffOfferPlace = "buff_offer";

    /// <summary>A subscription skips all rewarded ads.</summary>
    public bool IsFreeRewardAd => features.IsFreeRewardAd?.Invoke() == true;

    /// <summary>Whether a request for this place pays out without an ad.</summary>
    public bool IsFree(string place) =>
        IsFreeRewardAd || controller.IsSkipping || (place == BuffOfferPlace && features.BattlePass is { IsPremium: true });

    /// <inheritdoc cref="AdController.ShowRewardedAd"/>
    public void ShowRewardedAd(string place, Action<bool>? onRewarded, string? placement = null, bool canSkip = false) =>
        controller.ShowRewardedAd(place, onRewarded, placement, canSkip || IsFree(place));

    public void ShowOpenAdFirstTime()
    {
        if (IsOn(RemoteConfigKey.show_open_ads_first_open))
            controller.ShowOpenAd();
    }

    public void ShowOpenAd()
    {
        if (IsOn(RemoteConfigKey.show_open_ads))
            controller.ShowOpenAd();
    }

    /// <summary>While the remote switch is off, nothing happens and the callback is not called.</summary>
    public void ShowInterstitialManualInApp(Action? onInterstitial)
    {
        if (IsOn(RemoteConfigKey.resume_ads))
            controller.ShowInterstitial(onInterstitial);
    }

    public void ShowInterstitial(Action? onInterstitial) => controller.ShowInterstitial(onInterstitial);

    public override void OnInit()
    {
        controller.Init(isAd: true);
        controller.OnRewardEvent += CountPayout;
        revenue.sendRevenueEvent += SendRevenue;
    }

    public override void OnDispose()
    {
        base.OnDispose();
        controller.OnRewardEvent -= CountPayout;
        revenue.sendRevenueEvent -= SendRevenue;
    }

    public override void OnApplicationPause(bool pause)
    {
        if (pause)
            return;

        Logger.Log("SHOW OPEN AD PAUSE");
        controller.ShowOpenAd();
    }

    private bool IsOn(string remoteSwitch) => remote.GetValue(remoteSwitch)?.Boolean == true;

    private void CountPayout(bool isRewarded)
    {
        if (!isRewarded)
            return;

        user.WatchIAA();
        Messenger.Broadcast(EventKey.Action_WatchAds);
    }

    private void SendRevenue(ImpressionData impression)
    {
        Logger.Log("=>>>>>>>SENDREVENUE-TRACKER");
        analytics.SendRevenue(impression);
        attribution.SendRevenue(impression);
    }
}
