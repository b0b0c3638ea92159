using Game.Core;
using Game.Data;
using Game.Online;

namespace Game.Meta;

/// <summary>A pack for each world, shown at the head of the shop's shelf.</summary>
public sealed class WorldPacksFeature : Feature
{
    public override void AddServices(Architecture services) => services.Register<WorldPacks>();

    public override void Connect(Host host)
    {
        WorldPacks packs = host.Get<WorldPacks>();
        foreach (OfferDungeonEntity pack in host.Get<OfferDungeonTable>().Rows)
            host.Get<PurchaseGrants>().Add(pack.ProductId, _ => packs.IsOpen(pack.Id), _ => packs.Grant(pack));

        host.GetOrAdd<ShopTabs>().ShelfPoster = () => new UIShopOfferDungeon(packs);
    }
}
