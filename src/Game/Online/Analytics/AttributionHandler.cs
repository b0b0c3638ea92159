/*
 * Sends its events through a provider that OnStart creates; revenue reported before then goes to
 * the null provider and is lost. A stored preference limits the first-open event to one start.
 */
using System.Globalization;
using Game.Core;

namespace Game.Online;

/// <summary>Reports the first start and the ad revenue to the attribution service. All parameters are texts.</summary>
public sealed class AttributionHandler(IAnalyticsStore store) : Service
{
    private const string FirstOpen = "FirstOpen";

    public ITrackingProvider Provider { get; private set; } = new NullTrackingProvider();

    public override void OnStart()
    {
        Provider = new StoreTrackingProvider(store);
        if (Preferences.Get(FirstOpen, 0) != 0)
            return;

        // Stored before the event is sent, so an exception while sending does not make the next
        // start count as the first again.
        Preferences.Set(FirstOpen, 1);
        Provider.NewEvent("af_first_open").Track();
    }

    public void SendRevenue(ImpressionData impression)
    {
        Logger.Log($"-TRACKER EVENTREVENUE ATTRIBUTION: {impression}");
        IEvent report = Provider.NewEvent("af_ad_complete");
        AnalyticsController.AddWhenGiven(report, "ads_network", impression.platform);
        AnalyticsController.AddWhenGiven(report, "ad_location", impression.placement);
        AnalyticsController.AddWhenGiven(report, "ads_type", impression.adFormat);
        AnalyticsController.AddWhenGiven(report, "currency", impression.currencyCode);
        // The invariant culture keeps the point in 0.0125, where some system languages would write
        // 0,0125.
        report.AddStringParam("revenue", impression.revenue.ToString(CultureInfo.InvariantCulture)).Track();
    }
}
