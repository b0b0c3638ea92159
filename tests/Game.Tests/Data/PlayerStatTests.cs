using Engine;
using Game.App;
using Game.Data;

namespace Game.Tests;

public sealed class PlayerStatTests : IDisposable
{
    private readonly Host host = Startup.Start();

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_new_level_or_star_reaches_the_present_stats_at_once()
    {
        UserSave user = DataManager.Save.User;
        PlayerData player = new(PlayerStat.Default, EHero.NormalHero, null, new ExpHandler(0, [0, 100]));
        HeroEntity row = DataManager.Base.Hero.GetHero(EHero.NormalHero);
        Assert.Equal(row.BaseHp, player.Stats.GetValue(StatKey.Hp));

        user.UpgradeLevelHero(EHero.NormalHero);
        user.UpgradeStarHero(EHero.NormalHero);
        player.RefreshStatHeroes();

        HeroStarUpgradeEntity star = row.StarOf(1)!;
        float expected = row.BaseHp + star.HpBaseAdd + row.HpGrown + star.HpGrownAdd;
        Assert.Equal(expected, player.Stats.GetValue(StatKey.Hp), 0.01f);
        Assert.Equal(expected, HeroFactory.GetHeroStat(EHero.NormalHero, 1, 1).GetValue(StatKey.Hp), 0.01f);
    }

    [Fact]
    public void Milestones_for_all_count_for_every_hero_and_rows_stay_as_they_are()
    {
        HeroEntity row = DataManager.Base.Hero.GetHero(EHero.NormalHero);
        HeroLevelUpgradeEntity? shared = row.LevelUpgrades.FirstOrDefault(step => step is { Milestone: true, IsUseForAllHero: true });
        if (shared == null)
            return;

        DataManager.Save.User.HeroSaves[EHero.NormalHero].Level = shared.Level;
        DataManager.Save.User.Save();
        StatKey key = shared.Reward!.StatKey;
        IStatGroup one = HeroFactory.GetHeroStat(EHero.FrozenHero, 0, 0);
        IStatGroup other = HeroFactory.GetHeroStat(EHero.FrozenHero, 0, 0);
        float before = DataManager.Base.Hero.GetHero(EHero.FrozenHero).BaseHp;

        Assert.Contains(one.GetModifiers(key), modifier => modifier.Source is EStatSource.HeroLevelModifier);
        Assert.Empty(one.GetModifiers(key).Intersect(other.GetModifiers(key)));
        Assert.True(key != StatKey.Hp || one.GetValue(key) > before);

        PlayerData player = new(PlayerStat.Default, EHero.NormalHero, null, new ExpHandler(0, [0, 100]));
        player.RefreshStatHeroes();
        Assert.All(player.HeroDatas.Values, hero => Assert.Single(hero.HeroStat.GetModifiers(key), modifier => modifier.Source is EStatSource.HeroModifierAll));
    }

    [Theory]
    [InlineData(50, 1, 0.5f)]
    [InlineData(100, 2, 0)]
    [InlineData(599, 3, 299 / 300f)]
    [InlineData(9000, 4, 1)]
    public void Experience_makes_levels(long total, int level, float progress)
    {
        ExpHandler exp = new(total, [0, 100, 300, 600]);
        Assert.Equal((level, progress), (exp.CurrentLevel, exp.LevelProgress));
    }

    [Fact]
    public void A_gain_raises_one_event_and_a_loss_one_for_each_level()
    {
        ExpHandler exp = new(0, [0, 100, 300, 600]);
        List<(int, int)> told = [];
        exp.OnLevelChanged += (from, to) => told.Add((from, to));

        exp.Add(350);
        exp.Subtract(300);
        exp.Subtract(9999);
        Assert.Equal([(1, 3), (3, 2), (2, 1)], told);
        Assert.Equal(0, exp.TotalExpAmount);
    }
}
