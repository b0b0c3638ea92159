using Game.Core;
using Game.Data;

namespace Game.Online;

/// <summary>Purchases. To use a real store, register it here in place of the demo.</summary>
public sealed class PurchasesFeature : Feature
{
    public override void AddDependencies(Host host)
    {
        host.Add<PurchaseGrants>();
        host.Add<IStoreService>(host.Add<DemoStore>());
    }

    public override void AddServices(Architecture services)
    {
        Host host = Host.Current;
        host.Add<IPurchase>(new AttributionPurchaseDecorator("af_purchase", host.Create<StorePurchase>(), host.Get<AttributionHandler>()));
        services.Register<IAPManager>();
        services.Register<IAPService>();
    }
}
