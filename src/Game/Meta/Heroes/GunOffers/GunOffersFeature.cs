using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>The timed offers that follow a gun trial. A purchase carries the gun's id as its context.</summary>
public sealed class GunOffersFeature : Feature
{
    private const int ButtonOrder = 20;

    public override void AddTables(DatabaseManager tables) => tables.Add<HotSaleGunTrialTable>();

    public override void AddSaves(DatasaveManager saves) => saves.Add<HotSaleGunTrialSaves>();

    public override void Connect(Host host)
    {
        HotSaleGunTrialSaves offers = host.Get<HotSaleGunTrialSaves>();
        host.Get<HomeButtons>().Add(EHomePlace.Right, ButtonOrder, () => new UIButtonTrialGunSale(offers));
        host.Get<HomeFeatures>().Arrivals.Add(() => new NotifyQueueCheckShowGunTrialSale(offers));

        foreach (HotSaleGunTrialEntity terms in host.Get<HotSaleGunTrialTable>().Rows)
            host.Get<PurchaseGrants>().Add(terms.ProductId, DataManager.Base.Equipment.Has, gunId => Grant(offers, terms, gunId));
    }

    private static List<LootParams> Grant(HotSaleGunTrialSaves offers, HotSaleGunTrialEntity terms, string gunId)
    {
        EquipmentEntity gun = DataManager.Base.Equipment.Require(gunId);
        offers.Deactivate(gun.IdNum, terms.Rarity);
        return Rewards.Grant(terms.RewardsWith(gun));
    }
}
