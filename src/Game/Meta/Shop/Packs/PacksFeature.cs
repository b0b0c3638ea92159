using Game.Core;
using Game.Data;
using Game.Online;

namespace Game.Meta;

/// <summary>Gem packs, which the store sells, and gold packs, which cost gems.</summary>
public sealed class PacksFeature : Feature
{
    public override void AddTables(DatabaseManager tables)
    {
        tables.Add<OfferGemTable>();
        tables.Add<OfferGoldTable>();
    }

    public override void AddSaves(DatasaveManager saves) => saves.Add<OffersSave>();

    public override void AddServices(Architecture services) => services.Register<PackService>();

    public override void Connect(Host host)
    {
        PackService packs = host.Get<PackService>();
        foreach (OfferGemEntity pack in host.Get<OfferGemTable>().Rows)
            host.Get<PurchaseGrants>().Add(pack.ProductId, canBuy: static _ => true, grant: _ => packs.Grant(pack));
    }
}
