using Engine;
using Game.Core;
using Game.Data;
using Game.Meta;

namespace Viewer;

/// <summary>Puts a save into the state in which every offer runs, for the viewer, the tests and the benchmarks.</summary>
public static class AllOffers
{
    public static void Open(Host host)
    {
        DatasaveManager saves = DataManager.Save;
        saves.Tutorial.CompleteTutorial();
        saves.Dungeon.ShowAnimDungeon(0);
        saves.General.DateFirstTime = UtcClock.Now.AddDays(-3);
        saves.General.Save();
        foreach (EFeature feature in Enum.GetValues<EFeature>())
            saves.ButtonFeature.Unlock(feature);
        Rewards.Grant([new LootParams("Exp;5000"), LootParams.Of(EResource.PigCoin, 64)]);

        // Takes the announcement of the pass level out of the queue.
        host.Get<NotifyQueueService>().Next();
        for (int run = 0; run < 3; run++)
            saves.User.Play();

        host.Get<FlashSaleSaves>().MarkShown(EFlashSale.StarterPack);
        StartSales(host);
    }

    /// <summary>Starts the sales that have a time limit, without their pop-ups.</summary>
    public static void StartSales(Host host)
    {
        foreach (FlashSaleEntity sale in host.Get<FlashSaleTable>().Rows.Where(static sale => !sale.Type.IsStarterPack))
            host.Get<FlashSaleSaves>().ActiveSale(sale.Type);

        HotSaleHeroSaves heroes = host.Get<HotSaleHeroSaves>();
        Array.ForEach([EHero.NinjaHero, EHero.AngelHero, EHero.CowboyHero], heroes.Activate);
        heroes.ClearPopup();

        HotSaleGunTrialSaves guns = host.Get<HotSaleGunTrialSaves>();
        guns.Activate(DataManager.Base.Equipment.GetEntity("RailGun").IdNum, ERarity.Epic);
        guns.ClearPopup();
    }
}
