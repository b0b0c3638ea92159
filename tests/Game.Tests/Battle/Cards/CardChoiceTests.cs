using Game.Battle;
using Game.Data;
using Game.UI;
using Play;

namespace Game.Tests;

public sealed class CardChoiceTests : IDisposable
{
    /// <summary>Until all cards and the buttons below them take presses.</summary>
    private const double SpinSeconds = 2.5;

    private readonly RangeRun run = new();

    private static UIBuffChoicePanel Choice => RangeRun.Open<UIBuffChoicePanel>().Single();

    private static EBuff[] Offered => [.. Choice.Cards.Select(card => card.Entity.Type)];

    private IEnumerable<EBuff> Owned => run.Session.BuffSession.Dungeon.BuffEquipped.Keys;

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(EBuff.DoubleBarrel, Key.Digit2, Key.Digit1)]
    [InlineData(EBuff.DoubleShoot, Key.Space, Key.Escape, Key.Left, Key.Enter, Key.Right, Key.Enter)]
    [InlineData(EBuff.DoubleBarrel, Key.D, Key.A, Key.Space, Key.Space)]
    public void Keys_pick_exactly_one_card_of_the_first_offer(EBuff picked, params Key[] keys)
    {
        Task choice = run.Range.ChooseCard(EPickBuffType.Normal);
        run.Press(Key.Digit1);
        Assert.Empty(Owned);

        run.Host.Run(SpinSeconds);
        run.Press(keys);

        UIButtonShowActivatedBuff ownCards = Choice.FindBelow<UIButtonShowActivatedBuff>(withInactive: true)!;
        Assert.True(run.Host.RunUntil(() => choice.IsCompleted || ownCards.IsSeen, 2));
        Assert.False(ownCards.IsSeen);
        Assert.Equal([picked], Owned);
        Assert.True(run.Hero.BuffHandler.HasBuff(picked));
    }

    [Fact]
    public void Keys_that_still_steer_the_hero_pick_no_card()
    {
        run.Range.ChooseCard(EPickBuffType.Normal);
        for (int i = 0; i < 10; i++)
        {
            run.Press(Key.Right, Key.Space);
            run.Host.Run(0.25);
        }

        Assert.Empty(Owned);

        run.Host.Run(0.5);
        run.Press(Key.Right, Key.Space);
        Assert.Single(Owned);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_double_press_shows_the_spinning_cards_at_once_and_picks_none(bool isByKey)
    {
        run.Range.ChooseCard(EPickBuffType.Normal);
        run.Host.Run(0.4);

        Press();
        Assert.All(Choice.Cards, card => Assert.True(card.CanPick));
        Press();
        Assert.Empty(Owned);

        run.Host.Run(0.2);
        Press();
        Assert.Single(Owned);

        void Press()
        {
            if (isByKey)
                run.Press(Key.Digit1);
            else
                new Hands(run.Host).Tap(Choice.Cards[0]);
            run.Host.Run(0.15);
        }
    }

    [Fact]
    public void A_pick_while_other_cards_spin_closes_the_choice_without_a_second_pick()
    {
        Task choice = run.Range.ChooseCard(EPickBuffType.Normal);
        run.Host.Run(1);
        run.Press(Key.Digit1);

        while (!choice.IsCompleted)
            run.Press(Key.Digit2, Key.Digit3);

        Assert.Equal([EBuff.DoubleShoot], Owned);
    }

    [Fact]
    public void A_reroll_costs_gems_and_waits_until_all_cards_stand()
    {
        DataManager.Save.User.PlaySession();
        Rewards.Grant([LootParams.Of(EResource.Gem, 99 - DataManager.Save.Resources.GetResource(EResource.Gem))]);
        run.Range.ChooseCard(EPickBuffType.Normal);

        // A series of hurried presses, by habit, hits the button that has just appeared.
        Assert.True(run.Host.RunUntil(static () => Choice.CanReroll, atMost: SpinSeconds));
        run.Press([.. Enumerable.Repeat(Key.R, 20)]);
        Assert.Equal(99, DataManager.Save.Resources.GetResource(EResource.Gem));

        Screens.Current.Focus(null);
        run.Host.Run(0.5);
        run.Press(Key.R);
        Assert.Equal(99, DataManager.Save.Resources.GetResource(EResource.Gem));
        run.Press(Key.R, Key.R);
        Assert.Equal(49, DataManager.Save.Resources.GetResource(EResource.Gem));
        Assert.Empty(RangeRun.Open<Game.Meta.UIFlashSalePanel>());

        run.Host.Run(SpinSeconds);
        EBuff[] row = Offered;
        run.Press(Key.R, Key.Enter, Key.Digit1);
        Assert.Equal(row, Offered);
        Assert.Single(RangeRun.Open<Game.Meta.UIFlashSalePanel>());
        Assert.Empty(Owned);
    }

    [Fact]
    public void The_ad_reroll_is_offered_once_a_stage()
    {
        DataManager.Save.User.PlaySession();
        DataManager.Features.IsFreeRewardAd = () => true;
        run.Range.ChooseCard(EPickBuffType.Normal);
        run.Host.Run(SpinSeconds);
        Button ad = (Button)Choice.FindNamed("ButtonAd")!;

        ad.Click();
        run.Host.Run(0.2);
        Assert.False(Choice.CanReroll);

        run.Host.Run(SpinSeconds);
        Assert.True(Choice.CanReroll && !ad.IsSeen && run.Range.IsRerollByAdInWave);
    }

    [Fact]
    public void Cards_are_drawn_for_the_hero_who_fights()
    {
        run.Range.Outfit.Hero = EHero.AngelHero;
        run.Range.Outfit.Toggle(DataManager.Base.Equipment.GetEntity("RailGun"));
        run.Range.Dress();

        CardUser fighter = CardOffer.Fighter;
        Assert.Equal((EHero.NormalHero, EHero.AngelHero, "RailGun"), (DataManager.Save.User.HeroCurrent, fighter.Hero, fighter.Gun));
        Assert.Equal([ECardNeed.Drone, ECardNeed.Healing], fighter.Lacks);

        // The very first row has its favourites, but not with a gun that they do not help.
        Assert.DoesNotContain(CardOffer.Next(3, EPickBuffType.Normal), static card => card.Type is EBuff.DoubleShoot or EBuff.DoubleBarrel);

        run.Hero.SetBaseStat(StatKey.CritDmg, 5);
        run.Hero.BuffHandler.Cast(EBuff.BandAid, save: false);
        Assert.Equal([ECardNeed.Drone, ECardNeed.CritDmg], CardOffer.Fighter.Lacks);
    }

    [Fact]
    public void A_run_with_every_card_is_offered_fillers_and_the_angel_still_heals()
    {
        DataManager.Save.General.SetFirstPickBuff();

        foreach (BuffEntity card in DataManager.Base.Buff.Rows.Where(card => card.Point > 0))
            run.Session.BuffSession.Dungeon.BuffEquipped[card.Type] = new BuffSave { Level = card.LevelMaxCard };

        run.Range.ChooseCard(EPickBuffType.Angel);
        run.Host.Run(SpinSeconds);

        Assert.Equal([EBuff.Heal, EBuff.AttackMiniUp, EBuff.AttackMiniUp], Offered.Order());
        Assert.All(Choice.Cards, card => Assert.True(card.CanPick));
    }
}
