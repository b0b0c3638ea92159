using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>The timed sale that follows a hero's trial.</summary>
public sealed class HeroSaleFeature : Feature
{
    private const int ButtonOrder = 10;

    public override void AddTables(DatabaseManager tables) => tables.Add<HotSaleHeroTable>();

    public override void AddSaves(DatasaveManager saves) => saves.Add<HotSaleHeroSaves>();

    public override void Connect(Host host)
    {
        HotSaleHeroSaves sales = host.Get<HotSaleHeroSaves>();
        UserSave user = host.Get<UserSave>();
        host.Get<HomeButtons>().Add(EHomePlace.Right, ButtonOrder, () => new UIButtonHotSaleHero(sales));
        host.Get<HomeFeatures>().Arrivals.Insert(0, () => new NotifyQueueCheckShowHeroSale(sales));

        DataFeatures features = host.Get<DataFeatures>();
        features.HeroTried = sales.Activate;
        // This has to run before the lent hero is taken back.
        features.EndTrial = DropPopupWithoutTrial + features.EndTrial;

        foreach (HotSaleHeroEntity row in host.Get<HotSaleHeroTable>().Rows)
            host.Get<PurchaseGrants>().Add(row.ProductId, _ => !user.IsUnlockHero(row.Hero), _ => Grant(sales, host.Get<HeroService>(), row));

        void DropPopupWithoutTrial()
        {
            if (user.TryHeroCurrent == EHero.None)
                sales.ClearPopup();
        }
    }

    private static List<LootParams> Grant(HotSaleHeroSaves sales, HeroService heroes, HotSaleHeroEntity row)
    {
        sales.Deactivate(row.Hero);
        List<LootParams> loot = Rewards.Grant(row.RewardsWithHero);
        heroes.PickNew(row.Hero);
        return loot;
    }
}
