/*
 * Exercises hero progress through the upgrade panel and HeroService: levels, stars, browsing,
 * selecting and unlocking. Rewards.Grant supplies the currency, then a press or service call
 * spends it, and the tests compare the save with the stats of the running player. That pairing
 * shows whether a change reached both. The last test stands apart and checks the animation
 * callbacks of UIActor.
 */
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.Tests.Home;
using Game.Tests.Online;
using Game.UI;

namespace Game.Tests.Meta;

public sealed class HeroScreenTests : IDisposable
{
    private readonly Device device = new();

    private static UserSave User => DataManager.Save.User;

    private HeroService Heroes => device.Host.Get<HeroService>();

    private PlayerData Player => device.Host.Get<PlayerContext>().PlayerData;

    public void Dispose() => device.Dispose();

    [Theory]
    [InlineData(100, 5, true)]
    [InlineData(99, 5, false)]
    [InlineData(100, 4, false)]
    public void A_level_takes_both_prices_or_nothing(int gold, int stones, bool isBought)
    {
        // The first level costs 100 gold and 5 stones. With 99 gold or 4 stones the purchase must
        // fail and leave both amounts as granted, so the affordable half is not taken either.
        Rewards.Grant([LootParams.Of(EResource.Gold, gold), LootParams.Of(EResource.BaseStone, stones)]);
        float damage = Player.Stats.GetValue(StatKey.Dmg);
        PanelManager.Open<UIHeroUpgradePanel>();
        Assert.Equal(isBought, new HeroUpgradeLevelNotifyCondition().Validate());

        device.Press("ButtonLevelUp");

        Assert.Equal(isBought ? (1, 0, 0) : (0, gold, stones), (User.GetHeroCurrent().Level, Owned(EResource.Gold), Owned(EResource.BaseStone)));
        Assert.Equal(isBought, Player.Stats.GetValue(StatKey.Dmg) > damage);
        // Two panel types are accepted because the answer to a shortage depends on the resource:
        // missing gold may bring up a flash sale, missing stones a plain notice.
        Assert.Equal(!isBought, PanelManager.Instance!.Top is UINoticePanel or UIFlashSalePanel);
    }

    [Fact]
    public void Stars_end_with_the_table_and_are_refused_to_a_locked_hero()
    {
        Rewards.Grant([LootParams.Of(EResource.NormalHero, 1000), LootParams.Of(EResource.PoisonHero, 30)]);

        // StarUp returns false once no further star can be bought, which ends the loop. The 700
        // left over show that the table ran out and not the currency.
        while (Heroes.StarUp(EHero.NormalHero))
            device.Host.Frame();

        Assert.Equal((5, 700), (User.GetHeroCurrent().Star, Owned(EResource.NormalHero)));
        Assert.False(Heroes.StarUp(EHero.PoisonHero));
        Assert.False(new HeroUpgradeStarNotifyCondition().Validate());
        PanelManager.Open<UIHeroUpgradePanel>();
        device.Host.Run(1);
        Assert.Null(GameDriver.Find("ButtonStarUp"));
    }

    [Fact]
    public void Browsing_changes_nothing_until_a_hero_is_selected()
    {
        User.UnlockHero(EHero.FrozenHero);
        // The stones fit only the frozen hero. The level dot is therefore off while the normal
        // hero is shown and lights up on browsing, which proves that it follows the panel's hero
        // and not the selected one.
        Rewards.Grant([LootParams.Of(EResource.Gold, 100), LootParams.Of(EResource.FrozenStone, 5)]);
        float health = Player.Stats.GetValue(StatKey.Hp);
        UIHeroUpgradePanel panel = PanelManager.Open<UIHeroUpgradePanel>();
        NotifiableMono levelDot = panel.FindBelow<ButtonHeroUpgradeLevelNotifyCondition>()!.Object.FindBelow<NotifiableMono>()!;
        Assert.False(levelDot.LastActive);

        device.Press("HeroFrozenHero");
        // Browsing moves HeroCurrent of the panel alone; the saved hero and the health stay as
        // they were until ButtonEquipHero is pressed.
        Assert.Equal((EHero.FrozenHero, EHero.NormalHero, health, true), (panel.HeroCurrent, User.Hero, Player.Stats.GetValue(StatKey.Hp), levelDot.LastActive));

        device.Press("ButtonEquipHero");
        Assert.Equal((EHero.FrozenHero, EHero.FrozenHero), (User.Hero, Player.HeroCurrent));
        Assert.True(Player.Stats.GetValue(StatKey.Hp) > health);
    }

    [Fact]
    public void A_double_click_unlocks_once_and_the_new_hero_stays_for_two_seconds()
    {
        // Unlocking costs 40, so 80 would pay for two. The second click can't fail for lack of
        // currency and has to be stopped by the unlock itself.
        Rewards.Grant(LootParams.Of(EResource.PoisonHero, 80));
        PanelManager.Open<UIHeroUpgradePanel>(panel => panel.Show(EHero.PoisonHero));
        device.Host.Run(1);

        // Both clicks go to the same button object with no frame between them, before the screen
        // has a chance to update.
        Button unlock = GameDriver.Find("ButtonUnlockHero")!;
        unlock.Click();
        unlock.Click();

        Assert.Equal((EHero.PoisonHero, 40), (User.Hero, Owned(EResource.PoisonHero)));
        UIChestRewardClaimHeroPanel popup = Assert.Single(PanelManager.Instance!.GetPanels<UIChestRewardClaimHeroPanel>());
        // Back is refused while the popup is younger than two seconds; 1.8 lies just inside that
        // span.
        device.Host.Run(1.8);
        popup.OnBack();
        Assert.True(popup.IsOpen);
        device.Press("ButtonContinue");
        Assert.False(popup.IsOpen);
    }

    [Fact]
    public void A_preview_calls_only_the_callbacks_of_the_clip_that_plays()
    {
        UIActor actor = device.Show(new UIActor());
        actor.Show("NormalHero");
        List<string> heard = [];

        // The second SetAnimation replaces this clip on track 0 before it can finish, so its
        // callback must stay silent. The queued clip starts after the second one, which gives the
        // order land, first, queued.
        actor.SetAnimation(0, "die/1", isLoop: false, onComplete: _ => heard.Add("replaced"));
        actor.SetAnimation(0, "jump/grounding", isLoop: false, (_, moment) => heard.Add(moment), _ => heard.Add("first"));
        actor.AddAnimation(0, "blink", isLoop: false, onComplete: _ => heard.Add("queued"));
        device.Host.Run(2);

        Assert.Equal(["land", "first", "queued"], heard);
    }

    private static int Owned(EResource resource) => (int)DataManager.Save.Resources.GetResource(resource);
}
