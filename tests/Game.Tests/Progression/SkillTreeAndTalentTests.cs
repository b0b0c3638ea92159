using Game.Data;
using Game.Meta;
using Play;
using static Game.Tests.Gear.GearFixture;

namespace Game.Tests.Progression;

public sealed class SkillTreeAndTalentTests : IDisposable
{
    private readonly ProgressionFixture game = new();

    private SkillTreeService Tree => game.Get<SkillTreeService>();

    private TalentService Talents => game.Get<TalentService>();

    [Fact]
    public void A_node_is_sold_once_and_only_after_its_predecessor_and_at_its_level()
    {
        Give("Gold;1000");

        Assert.Equal([false, true, false, true, true, false], ((int[])[1, 0, 0, 1, 2, 3]).Select(position => Tree.Buy(Tree.Chain[position])));
        Assert.Equal(700, Owned(EResource.Gold));
        Assert.False(Tree.HasNotify());
    }

    [Fact]
    public void Quick_buy_stops_at_the_first_price_that_is_too_high_and_fills_a_gap_first()
    {
        game.ReachLevel(9);
        game.Get<SkillTreeSaves>().UnlockSkill(3, 0);
        Give("Gold;899");

        Assert.Equal([(1, 0), (1, 1), (1, 2), (3, 1)], Tree.QuickBuy().Select(node => (node.Level, node.Index)));
        Assert.Equal(299, Owned(EResource.Gold));
    }

    [Fact]
    public void Progression_bonuses_apply_exactly_once_to_every_hero_after_gains_rebuilds_and_a_restart()
    {
        game.ReachLevel(3);
        Give("Gold;1200");
        Tree.QuickBuy();
        game.Get<TalentsSave>().Board = [0];
        Talents.ClaimTalent(0);
        float health = game.Player.Stats.GetValue(StatKey.Hp);

        Assert.Equal(DataManager.Base.Hero.GetHero(EHero.NormalHero).BaseHp * 1.022f, health, 0.5f + health * 0.001f);
        foreach (Action again in (Action[])[game.Player.RefreshStatHeroes, game.Get<PlayerContext>().InitializePlayerData, () => game.Restart()])
        {
            again();
            Assert.Equal(health, game.Player.Stats.GetValue(StatKey.Hp));
            Assert.All(game.Player.HeroDatas.Values, hero => Assert.Equal(ProgressionMonth.LayersOf(game.Player.Stats), ProgressionMonth.LayersOf(hero.HeroStat)));
        }

        DataManager.Save.ClearData();
        Assert.Equal("", ProgressionMonth.LayersOf(game.Player.Stats));
    }

    [Fact]
    public void A_paid_board_comes_back_until_one_of_its_talents_is_picked()
    {
        Give("Gold;300");
        Talents.OpenBoard();
        int[] board = [.. Talents.Board.Select(talent => talent.Id)];
        game.Restart();

        Assert.True(Talents.OpenBoard());
        Assert.Equal(board, Talents.Board.Select(talent => talent.Id).Distinct());
        Assert.False(Talents.ClaimTalent(Enumerable.Range(0, 12).Except(board).First()));
        Assert.Equal([true, false], board[..2].Select(Talents.ClaimTalent));
        Assert.Equal((200, 200, 1), (Owned(EResource.Gold), Talents.CostUnlockTalent!.Value, Talents.GetLevel(board[0])));
    }

    [Fact]
    public void A_board_has_one_reroll_by_ad_and_rerolls_favour_rare_talents()
    {
        Give("Gold;100|Gem;99");
        Talents.OpenBoard();

        Assert.Equal([true, false, true, false], [Talents.RerollByAd(), Talents.RerollByAd(), Talents.RerollByGems(), Talents.RerollByGems()]);
        Assert.True(Legendaries(Talents.GetRollTalentSecond) > 2 * Legendaries(Talents.GetRollTalent));

        static int Legendaries(Func<int, List<TalentEntity>> roll) => Enumerable.Range(0, 500).Count(_ => roll(1)[0].Quality == ERarity.Legendary);
    }

    [Fact]
    public void All_talents_can_be_bought_and_then_nothing_is_offered()
    {
        Give("Gold;1000000");
        while (Talents.OpenBoard())
        {
            Assert.Equal(Talents.Talents.Count(talent => !Talents.IsMaxLevelTalent(talent)) > 3, Talents.CanReroll);
            Talents.ClaimTalent(Talents.Board[0].Id);
        }

        Assert.Equal(1_000_000 - 726_000, Owned(EResource.Gold));
        Assert.False(Talents.HasNotify());
        Assert.Equal(0.005f, Talents.GetValueAttribute(StatKey.LifestealMul), 0.00001f);
    }

    [Fact]
    public void Saved_entries_without_a_row_are_skipped_with_one_line_and_kept()
    {
        game.Get<SkillTreeSaves>().UnlockSkill(2, 0);
        game.Get<TalentsSave>().ClaimTalent(77);
        game.Get<TalentsSave>().Board = [77];
        game.Get<TechnologySave>().Tree.Skills.Add(new TechSkillSave { Id = 77, CurrentLevel = 2 });
        game.Restart();

        Assert.Equal(3, game.Host.Log.Lines.Count(line => line.Text.Contains("is skipped")));
        Assert.Equal("", ProgressionMonth.LayersOf(game.Player.Stats));
        Assert.True(Talents.OpenBoard());
        game.Restart();
        Assert.Equal(1, game.Get<TalentsSave>().Talents[77]);
    }

    public void Dispose() => game.Dispose();
}
