using Game.Core;
using Game.Data;

namespace Game.Online;

/// <summary>Rewarded ads. To use a real ad network, register it here in place of the demo.</summary>
public sealed class AdsFeature : Feature
{
    public override void AddDependencies(Host host) => host.Add<IAdNetwork>(host.Create<DemoAdNetwork>());

    public override void AddServices(Architecture services)
    {
        Host host = Host.Current;
        host.Add<AdController>().Handlers.Add(host.Create<MediationAdController>());
        services.Register<AdService>();
    }
}
