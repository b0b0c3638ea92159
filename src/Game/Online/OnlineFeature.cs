/*
 * Wires up the online layer in two steps: AddDependencies fills the host with settings, clients
 * and the implementations behind the service interfaces, and AddServices registers the services
 * that run on them. The settings objects come from resources, and the addresses named in them are
 * finally collected in ContactedAddresses.
 */
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Online;

/// <summary>Network time, connectivity, remote settings and analytics. All of it is local unless a setting names an address.</summary>
public sealed class OnlineFeature : Feature
{
    public override void AddDependencies(Host host)
    {
        ResourcesLoader settings = ResourcesLoader.Instance;
        // A settings resource that loads as null is replaced by a default instance, so the host
        // holds a settings object in either case. The same rule applies to the other settings
        // below.
        WebSettings web = host.Add(settings.LoadResource<WebSettings>(nameof(WebSettings)) ?? new WebSettings());
        ConnectivitySettings connectivity = host.Add(settings.LoadResource<ConnectivitySettings>(nameof(ConnectivitySettings)) ?? new ConnectivitySettings());
        host.Add<IPing>(new Ping());
        host.Add<IInternetChecker>(host.Create<InternetChecker>());

        host.Add(new HttpClient());
        host.Add<ApiManager>();
        host.Add<WebhookLog>();

        host.Add<SimulatedFailures>();
        host.Add<IAnalyticsStore>(host.Create<AnalyticsFile>());
        host.Add<ICloudCheck>(host.Create<LocalCloudCheck>());
        host.Add<CloudFolder>();
        host.Add<ICloudConfig>(host.Create<FileCloudConfig>());
        host.Add<AbGameFeatureUnlock>();
        host.Add<ConfigDataHandler>();
        TimeSettings time = host.Add(settings.LoadResource<TimeSettings>(nameof(TimeSettings)) ?? new TimeSettings());
        host.Add(settings.LoadResource<StoreSettings>(nameof(StoreSettings)) ?? new StoreSettings());
        host.Add<OpenStorePage>();

        // GetOrAdd keeps a collection that is already in the host. The loop adds the time server,
        // each connectivity address, the API and the log webhook; with two connectivity addresses
        // that makes five calls.
        ContactedAddresses contacted = host.GetOrAdd<ContactedAddresses>();
        foreach (string address in (string[])[time.NtpServer, .. connectivity.Addresses, web.ApiUrl, web.LogWebhook])
            contacted.Add(address);
    }

    public override void AddServices(Architecture services)
    {
        services.Register<AutomaticInternetCheckerService>();
        services.Register<CloudStartup>();
        services.Register<AnalyticsController>();
        services.Register<AttributionHandler>();
        services.Register<AdRevenueTracker>();
        services.Register<RemoteConfigHandler>();
    }
}
