/*
 * Follows the trial point, where the player can borrow a gun or a hero for a run.
 * User.IsTryHeroTurn decides which of the two is offered, and it flips when a trial ends. Choose
 * leads the hero to the point and presses through the panels; the tests then check the loan, its
 * counters, and what is left after a defeat, a restart or leaving. Tests that restart keep their
 * saves in a temporary folder so that the next start finds them.
 */
using Game.Battle;
using Game.Data;
using Game.Meta;
using Game.Modes;
using Game.Tests.Online;
using Play;

namespace Game.Tests.Flow;

public sealed class TrialPointTests
{
    private static UserSave User => DataManager.Save.User;

    [Fact]
    public void The_point_can_be_walked_past_and_goes_with_its_room()
    {
        using Campaign campaign = new();
        TrialPoint point = Scenes.Find<HeroTrialPoint>()!;

        campaign.Game.Hands.Run(1);
        // Running past by three units must not open the panel, while standing on the point does,
        // as Choose relies on.
        campaign.Await(() => Campaign.Hero.Position.X > point.Position.X + 3, "Passing the point");
        campaign.Game.Hands.LetGo();
        Assert.Null(Campaign.Panel<UITrialPanel>());

        campaign.WinStage();
        Assert.Null(Scenes.Find<TrialPoint>());
    }

    [Fact]
    public void A_lent_gun_fires_and_comes_back_with_a_resume_without_being_counted_again()
    {
        using TemporaryFolder folder = new();
        using Campaign campaign = new(options: new HostOptions { Folder = folder["saves"] }, prepare: static _ =>
        {
            (User.IsTryHeroTurn, DataManager.Save.Inventory.Saves[0].Level) = (false, 7);
            // The turn is set to the gun, and the first inventory item gets level 7, which the
            // lent weapon has to take over below.
            User.Save();
            DataManager.Save.Inventory.Save();
        });

        Choose(campaign, "ButtonTry");
        float damage = Campaign.Hero.GetStatValue(StatKey.Dmg);
        Assert.IsType<KunaiWeapon>(Campaign.Hero.WeaponHandler!.CurrentWeapon);
        Assert.Equal(7, Campaign.Controller.EquipmentHandler!.GetEquipment(EEquipment.MainWeapon)!.ItemLevel);
        // The passives of the player's own gun must have gone with it, or both guns would act at
        // once.
        Assert.All(Campaign.Hero.PassiveEngine.Passives.OfType<BaseEquipmentPassive>(), passive => Assert.Equal("Kunai", passive.ItemEquipment!.Id));

        campaign.Game.Restart();
        campaign.Game.Resume();
        // Fetched after the restart, so the counters come from the new host's saves. A resume must
        // leave both at 1 and must not offer the point again.
        GunTrialSaves guns = campaign.Host.Get<GunTrialSaves>();
        Assert.IsType<KunaiWeapon>(Campaign.Hero.WeaponHandler!.CurrentWeapon);
        Assert.Equal((damage, 1, 1, null), (Campaign.Hero.GetStatValue(StatKey.Dmg), guns.TryCount, guns.TryInAllGame, Scenes.Find<TrialPoint>()));

        campaign.KillHero();
        campaign.Await(static () => Campaign.Panel<UIBaseEndGamePanel>() != null, "The defeat");
        // A try weapon of -1 means that no gun is lent any more, and the turn has passed to the
        // heroes.
        Assert.Equal((-1, true), (guns.TryWeaponCurrent, User.IsTryHeroTurn));
        campaign.Game.LeaveResult();
        campaign.Await(static () => Campaign.Panel<UIHotSaleGunTrialDetailPanel>() != null || Hands.FindButton("ButtonGunOffer") != null, "The offer");
    }

    [Fact]
    public void A_hero_picked_from_the_list_takes_over_with_the_level_of_the_best_one_and_counts_once()
    {
        using Campaign campaign = new(prepare: static host =>
        {
            (User.HeroSaves[EHero.NormalHero].Level, User.HeroSaves[EHero.NormalHero].Star) = (12, 2);
            User.UnlockHero(EHero.FrozenHero);
            User.SetPickHero(EHero.FrozenHero);
            // Lets ButtonAd grant the hero without an ad being shown.
            host.Get<DataFeatures>().IsFreeRewardAd = static () => true;
        });
        Character own = Campaign.Hero;
        // The gun's share of the damage is the total minus what the picked hero has at level 0 and
        // star 0. With a total of 150 and a hero of 100 it would be 50. The lent hero must reach
        // its own value at level 12 and star 2 plus this share, so the level comes from the best
        // hero, not the picked one.
        float gun = own.GetStatValue(StatKey.Dmg) - HeroFactory.GetHeroStat(EHero.FrozenHero, 0, 0).GetValue(StatKey.Dmg);

        Choose(campaign, "ButtonHeroList", "ButtonAd");

        EHero lent = Assert.IsType<PlayerController>(Campaign.Hero).Hero;
        // The lent hero is a new character, so the reference kept in own must no longer be alive.
        Assert.Equal((lent, 1, true, false), (User.TryHeroCurrent, DataManager.Save.TryHero.TryCount, Campaign.Run.IsTriedHero, own.IsAlive));
        Assert.NotEqual(EHero.AngelHero, lent);
        Assert.Equal(HeroFactory.GetHeroStat(lent, 12, 2).GetValue(StatKey.Dmg) + gun, Campaign.Hero.GetStatValue(StatKey.Dmg), tolerance: 1);
        Assert.Null(Campaign.Panel<UITryHeroCollectionsPanel>());
        Assert.True(campaign.HasControls());

        // Leaving returns the hero the player had picked, not the strongest one, and hands the
        // turn to the gun.
        LevelStarter.Instance.Leave();
        Assert.Equal((EHero.FrozenHero, false), (User.HeroCurrent, User.IsTryHeroTurn));
    }

    [Fact]
    public void A_declined_resume_ends_the_trial_and_passes_the_turn()
    {
        using TemporaryFolder folder = new();
        using Campaign campaign = new(options: new HostOptions { Folder = folder["saves"] });
        Choose(campaign, "ButtonTry");

        campaign.Game.Restart();
        // The condition acts as well as checks: it presses the sign-in button as soon as it can.
        // It may end on that press, so the second wait is needed for the question itself.
        campaign.Await(() => campaign.Game.Hands.Tap("ButtonSignInPlay") || Hands.FindButton("ButtonCancel") != null, "The start");
        campaign.Await(static () => Hands.FindButton("ButtonCancel") != null, "The question");
        Hands.FindButton("ButtonCancel")!.Click();
        campaign.Host.Run(1);

        Assert.Equal((EHero.NormalHero, false), (User.HeroCurrent, User.IsTryHeroTurn));
    }

    [Fact]
    public void Bots_take_decline_and_resume_trials()
    {
        using TemporaryFolder folder = new();
        using HeadlessGame game = new(new HostOptions { Folder = folder["saves"] });
        TrialRuns runs = new(game, seed: 1);

        // The three runs share one game and one folder, so each starts from the saves the previous
        // one left.
        for (int i = 0; i < 3; i++)
            runs.Play();

        Assert.Empty(runs.Problems);
    }

    /// <summary>
    /// Puts the hero on the point and presses the named buttons in order. It returns only when the
    /// point is gone, so the buttons must complete a choice.
    /// </summary>
    private static void Choose(Campaign campaign, params string[] buttons)
    {
        Campaign.Hero.SetPosition(Scenes.Find<TrialPoint>()!.Position);
        campaign.Await(static () => Campaign.Panel<UITrialPanel>() != null, "The opening of the trial screen");
        foreach (string button in buttons)
        {
            // Gives each screen time to open before its button is pressed, since a failed press
            // fails the test.
            campaign.Host.Run(0.6);
            Assert.True(campaign.Game.Hands.Tap(button), $"{button} cannot be pressed.");
        }

        campaign.Await(static () => Scenes.Find<TrialPoint>() == null, "The end of the choice");
        campaign.Host.Run(0.6);
    }
}
