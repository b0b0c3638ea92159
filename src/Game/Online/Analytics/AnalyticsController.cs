/*
 * Builds named events on the current Tracker, which starts as a provider that drops everything and
 * is replaced when the cloud services report ready. The Log methods are fixed names on top of
 * LogEvent, while SendRevenue copies one ad impression into several events through Send.
 */
using Game.Core;

namespace Game.Online;

/// <summary>Sends events to the analytics. Events from before the cloud services are ready are dropped.</summary>
public sealed class AnalyticsController(CloudStartup cloud, IAnalyticsStore store) : Service
{
    private const string AD_IMPRESSION = "ad_impression";
    private const string AD_REVENUE_SDK = "ad_revenue_sdk";
    private const string AD_OPEN_NATIVE_IMPRESSION = "cc_openad_native_revenue";

    /// <summary>Features send their events through this provider.</summary>
    public ITrackingProvider Tracker { get; private set; } = new NullTrackingProvider();

    public bool IsReady { get; private set; }

    /// <summary>
    /// Both change in one step, so IsReady is true only with the storing provider in place.
    /// </summary>
    public override void OnInit() => cloud.WhenReady(() => (Tracker, IsReady) = (new StoreTrackingProvider(store), true));

    public void LogEvent(string name) => Tracker.NewEvent(name).Track();

    public void LogEvent(string name, string key, string value) => Tracker.NewEvent(name).AddStringParam(key, value).Track();

    public void LogStartRewardAd(string place) => LogEvent($"ADS_REWARD_START_{place}");

    public void LogFinishRewardAd(string place) => LogEvent($"ADS_REWARD_DONE_{place}");

    public void LogStartOpenAd() => LogEvent("open_ad");

    public void LogStartInterstitialAd() => LogEvent("institial_ad");

    public void LogFinishInterstitialAd() => LogEvent("institial_ad_finish");

    public void SendRevenue(ImpressionData impression)
    {
        // Leaves before the log line, so an impression that would be dropped is not logged as
        // sent.
        if (!IsReady)
            return;

        Logger.Log($"EVENTREVENUE: {impression}");
        Send(AD_IMPRESSION, impression);
        Send(AD_REVENUE_SDK, impression);
        // These two formats get a third event: a "native" impression is sent three times, a
        // "rewarded" one twice.
        if (impression.adFormat is "app_open" or "native")
            Send(AD_OPEN_NATIVE_IMPRESSION, impression);
    }

    private void Send(string name, ImpressionData impression)
    {
        IEvent report = Tracker.NewEvent(name);
        AddWhenGiven(report, "ad_platform", impression.platform);
        AddWhenGiven(report, "ad_source", impression.adNetwork);
        AddWhenGiven(report, "ad_unit_name", impression.adUnit);
        AddWhenGiven(report, "ad_format", impression.adFormat);
        AddWhenGiven(report, "placement", impression.placement);
        report.AddStringParam("currency", impression.currencyCode).AddDoubleParam("value", impression.revenue).Track();
    }

    /// <summary>
    /// Leaves out a parameter without a value instead of sending an empty text, as for an ad with
    /// no placement. Currency and revenue skip this check and are sent each time.
    /// AttributionHandler uses it as well.
    /// </summary>
    internal static void AddWhenGiven(IEvent report, string name, string value)
    {
        if (!string.IsNullOrEmpty(value))
            report.AddStringParam(name, value);
    }
}
