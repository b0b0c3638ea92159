using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>Five bundles, one for each equipment slot but the gun, that can be bought once each.</summary>
public sealed class LimitedBundlesFeature : Feature
{
    private const int ButtonOrder = 5;

    public override void AddTables(DatabaseManager tables) => tables.Add<BundleLimitedOfferTable>();

    public override void AddSaves(DatasaveManager saves) => saves.Add<BundleLimitedSaves>();

    public override void AddServices(Architecture services) => services.Register<BundleLimitedOfferService>();

    public override void Connect(Host host)
    {
        BundleLimitedOfferService bundles = host.Get<BundleLimitedOfferService>();
        foreach (BundleLimitedOfferEntity bundle in host.Get<BundleLimitedOfferTable>().Rows)
            host.Get<PurchaseGrants>().Add(bundle.ProductId, _ => !bundles.IsBought(bundle.Id), _ => bundles.Grant(bundle));

        host.Get<HomeButtons>().Add(EHomePlace.Right, ButtonOrder, () => new UIButtonFeature(EFeature.LimitedOffer, new UIOfferButton { Frame = "rare" })
        {
            IsShowOverride = false,
            Components = [host.Create<BundleLimitedOfferUnlockable>()],
            Open = static _ => Task.FromResult(PanelManager.Open<UIBundleLimitedOfferPanel>()),
        });
    }
}
