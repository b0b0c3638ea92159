using Game.Core;
using Game.Data;
using Game.Meta;
using Game.Tests.Home;
using Game.Tests.Online;
using Game.UI;

namespace Game.Tests.Meta;

/// <summary>The rules and screens of trials, without a battle.</summary>
public sealed class TrialTests : IDisposable
{
    private readonly Device device = new();

    private static UserSave User => DataManager.Save.User;

    private TrialService Trials => device.Host.Get<TrialService>();

    private GunTrialSaves Guns => device.Host.Get<GunTrialSaves>();

    public void Dispose() => device.Dispose();

    [Fact]
    public void Trials_alternate_between_heroes_and_guns_and_repeat_a_declined_offer()
    {
        string[] offered = [Play(take: false), Play(take: true), Play(take: false), Play(take: true), Play(take: true), Play(take: true), Play(take: true)];

        Assert.Equal(["AngelHero", "AngelHero", "Kunai", "FrozenHero", "Kunai", "RocketHero", "Shuriken"], offered);
        Assert.Equal((EHero.NormalHero, null), (User.HeroCurrent, Trials.LentGun));
    }

    [Fact]
    public void The_gun_list_skips_owned_guns_and_moves_only_with_a_run()
    {
        foreach (int gun in Enumerable.Range(25, 9).Where(gun => gun != 27))
            DataManager.Save.Inventory.AddEquipment(GunTrialSaves.FindGun(gun)!.Id, ERarity.Common, 0);
        Assert.Equal((27, 0), (Guns.GetRecommendGun(), Guns.TryInAllGame));

        Guns.MoveOn();
        Guns.SetTried(27);
        Assert.Equal((-1, -1, 3), (Guns.GetRecommendGun(), Guns.GetRecommendGun(), Guns.TryInAllGame));

        Guns.MoveOn();
        Assert.Equal(27, Guns.GetRecommendGun());
    }

    [Theory]
    [InlineData(ERarity.Rare, ERarity.Epic)]
    [InlineData(ERarity.Legendary, ERarity.Legendary)]
    public void A_tried_gun_is_offered_at_least_as_epic_and_only_the_first_kunai_is_free(ERarity lent, ERarity offered)
    {
        EquipmentEntity kunai = DataManager.Base.Equipment.GetEntity("Kunai");
        Assert.False(Trials.IsAdRequired(kunai));

        Trials.TakeGun(kunai, lent);

        Assert.Equal((offered, true), (device.Host.Get<HotSaleGunTrialSaves>().GetWeaponNewest()!.Rarity, Trials.IsAdRequired(kunai)));
    }

    [Fact]
    public void A_reroll_is_paid_once_for_a_double_click_and_the_next_hero_costs_an_ad()
    {
        Rewards.Grant(LootParams.Of(EResource.Gold, 1000));
        List<EHero> picks = [];
        UITryHeroPanel panel = OpenChoice(picks);

        GameDriver.Find("ButtonRerollGold")!.Click();
        device.Press("ButtonRerollGold");
        Assert.Equal((EHero.FrozenHero, 500), (panel.RecommendedHero, DataManager.Save.Resources.GetResource(EResource.Gold)));
        Assert.True(Device.Shows("Buff_Description/FrozenHeroPassive"));

        panel.SelectRecommended();
        device.Host.Run(2);
        Assert.Empty(picks);
        Assert.True(device.Host.RunUntil(() => picks.Count > 0, atMost: 15));
        Assert.Equal([EHero.FrozenHero], picks);
    }

    [Fact]
    public void Going_back_keeps_the_own_hero_and_the_last_locked_hero_has_no_reroll()
    {
        foreach (EHero hero in EnumCollection.AllHeroes.Where(hero => hero != EHero.JumpHero))
            User.UnlockHero(hero);
        List<EHero> picks = [];
        UITryHeroPanel panel = OpenChoice(picks);
        Assert.Equal((true, null), (Pause.IsHeld, GameDriver.Find("ButtonRerollGold")));

        panel.OnBack();
        panel.OnBack();
        device.Host.Run(1);

        Assert.Equal([EHero.NormalHero], picks);
    }

    [Fact]
    public void A_hero_lent_at_home_plays_the_next_run_and_then_counts_down()
    {
        List<EHero> sales = [];
        DataManager.Features.HeroTried = sales.Add;
        UITryHeroCollectionsPanel collection = PanelManager.Open<UITryHeroCollectionsPanel>();

        device.Press("ButtonTry");
        User.Fix();
        Assert.False(collection.IsOpen);

        // The end of a run that he has not fought does not use him up.
        Trials.End();
        Assert.Equal((EHero.AngelHero, TrialOffer.None), (User.HeroCurrent, Trials.BeginRun()));
        DataManager.Save.TryHero.SetLentForNextRun(false);
        Trials.End();
        Assert.Equal(EHero.NormalHero, User.HeroCurrent);

        DataManager.Features.IsFreeRewardAd = static () => true;
        PanelManager.Open<UITryHeroCollectionsPanel>().FindAllBelow<UITryHeroCollectionItem>().Single(card => card.HeroType == EHero.AngelHero).Click();
        device.Host.Run(1);
        Assert.Equal([EHero.AngelHero], sales);
    }

    [Fact]
    public void Tab_reaches_every_card_of_the_collection()
    {
        PanelManager.Open<UITryHeroCollectionsPanel>();
        device.Host.Run(1);
        HashSet<EHero?> reached = [];

        for (int i = 0; i < 10; i++)
        {
            device.Host.Input.Report(new InputEvent(InputKind.KeyDown, (int)Key.Tab));
            device.Host.Frame();
            device.Host.Input.ReleaseAll();
            device.Host.Run(0.1);
            reached.Add(Screens.Current.Focused?.FindAbove<UITryHeroElement>()?.HeroType);
        }

        Assert.Equal(9, reached.Count(hero => hero != null));
    }

    private UITryHeroPanel OpenChoice(List<EHero> picks)
    {
        UITryHeroPanel panel = PanelManager.Create<UITryHeroPanel>();
        panel.OnPickHero = picks.Add;
        panel.SetUp(Trials.BeginRun().Hero);
        device.Host.Run(0.5);
        return panel;
    }

    [Fact]
    public void The_hero_list_moves_on_only_for_the_hero_who_stood_there_and_passes_over_who_was_tried_today()
    {
        (string Hero, bool Rerolls)[] days = [("AngelHero", true), ("AngelHero", false), ("RocketHero", false), ("ShinigamiHero", true), ("ShinigamiHero", false)];
        foreach ((string hero, bool rerolls) in days)
        {
            User.IsTryHeroTurn = true;
            User.Save();
            DataManager.Save.DungeonSession.JoinDungeon(0);
            Assert.Equal(hero, Trials.BeginRun().Hero.ToString());
            if (rerolls)
                Trials.Reroll();
            Trials.TakeHero(DataManager.Save.TryHero.HeroRecommend);
            Trials.End();
        }

        Assert.All(DataManager.Save.TryHero.Saves.Values, static record => Assert.True(record.NextTimeUnlock <= UtcClock.Now.Date.AddDays(1)));
        DataManager.Save.NextDay();
        User.IsTryHeroTurn = true;
        User.Save();
        Assert.Equal(EHero.FrozenHero, Trials.BeginRun().Hero);
    }

    private string Play(bool take)
    {
        DataManager.Save.DungeonSession.JoinDungeon(0);
        TrialOffer offer = Trials.BeginRun();
        if (take && offer.Gun != null)
            Trials.TakeGun(offer.Gun, ERarity.Common);
        else if (take)
            Trials.TakeHero(offer.Hero);
        Trials.End();
        return offer.Gun?.Id ?? offer.Hero.ToString();
    }
}
