using Game.Data;

namespace Game.Tests;

public sealed class HeroTableTests : IDisposable
{
    private readonly SavedPlayer player = new(new MemoryStorage());

    [Fact]
    public void Heroes_have_the_upgrade_steps_of_their_rows()
    {
        HeroEntity fox = DataManager.Base.Hero.GetHero(EHero.NormalHero);

        Assert.Same(DataManager.Base.HeroLevelUpgrade.GetUpgradesHero(EHero.NormalHero), fox.LevelUpgrades);
        Assert.Equal(("Gold 300", "BaseStone 5"), (fox.LevelUpgrades[2].Cost.ToString(), fox.LevelUpgrades[2].Fragment.ToString()));
        Assert.Equal((null, 1, 5, 5), (fox.StarOf(0), fox.StarOf(1)!.Star, fox.StarOf(5)!.Star, fox.StarOf(9)!.Star));
        Assert.NotSame(fox.LevelUpgrades[9].Reward, fox.LevelUpgrades[9].Reward);
    }

    [Theory]
    [InlineData(-1, 0, 0)]
    [InlineData(0, 0, 0)]
    [InlineData(3, 600, 15)]
    public void Upgrade_costs_are_summed_up_to_a_level(int level, double gold, double fragments)
    {
        ResourceUpgradeEquipment sum = DataManager.Base.BlackSmithUpgrade.GetResourceToLevel(EEquipment.Helmet, level);

        Assert.Equal((gold, fragments), (sum.Currency.Value, sum.Materials.Sum(material => material.Value)));
        Assert.Null(DataManager.Base.BlackSmithUpgrade.GetResourceUpgradeEntity(EEquipment.Helmet, 61));
    }

    public void Dispose() => player.Dispose();
}
