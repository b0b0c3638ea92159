/*
 * Checks how a stat combines its modifiers, keeps its bounds and calls its listeners, and how a
 * group of stats takes over layers from another group. The expected numbers are chosen so that a
 * wrong order, a layer counted twice or a wrongly kept source gives a different result. The last
 * test reads modifiers from table text.
 */
using Game.Data;

namespace Game.Tests;

public sealed class StatTests
{
    /// <summary>
    /// The long case runs (10 + 5) * (1 + 0.2 + 0.3) = 22.5, then * 1.5 * 0.5 = 16.875, and Percent
    /// 0.5 and FlatMul 2 cancel out. PercentAdd values are summed, while PercentMul values
    /// compound: 10 * 1.5 * 0.5 is 7.5, not 10. FlatMul 1 and -1 together leave the stat as it was,
    /// and a result below zero ends at 0.
    /// </summary>
    [Theory]
    [InlineData("", 10)]
    [InlineData("Flat 5, PercentAdd 0.2, PercentAdd 0.3, PercentMul 0.5, PercentMul -0.5, Percent 0.5, FlatMul 2", 16.875f)]
    [InlineData("PercentMul 0.5, PercentMul -0.5", 7.5f)]
    [InlineData("FlatMul 1, FlatMul -1", 10)]
    [InlineData("FlatMul 0.5", 5)]
    [InlineData("Percent 0", 0)]
    [InlineData("Flat -20", 0)]
    public void Modifiers_change_a_stat_of_10(string modifiers, float expected)
    {
        Stat stat = new(10);
        // Without RemoveEmptyEntries the empty text would give one empty part, which ModifierOf
        // rejects.
        foreach (string text in modifiers.Split(", ", StringSplitOptions.RemoveEmptyEntries))
            stat.AddModifier(ModifierOf(text));

        Assert.Equal(expected, stat.Value, 0.0001f);
    }

    [Fact]
    public void Stat_keeps_to_its_bounds()
    {
        // The constructor keeps a base value below the bounds as it is; only the recalculation
        // raises -3 to 0.
        Stat stat = new(-3);
        Assert.Equal(-3, stat.Value);
        stat.RecalculateValue();
        Assert.Equal(0, stat.Value);

        // A maximum of 2 below the minimum of 10 is replaced by float.MaxValue, and the value 5 is
        // raised to 10.
        stat = new Stat(5, 10, 2);
        Assert.Equal((10, float.PositiveInfinity, 10), (stat.ConstraintMin, stat.ConstraintMax is float.MaxValue ? float.PositiveInfinity : 0, stat.Value));
    }

    [Fact]
    public void Listeners_are_called_only_when_modifiers_are_added_or_removed()
    {
        Stat stat = new(10);
        List<float> heard = [];
        StatModifier bonus = new(EStatMod.Flat, 5, "hat");

        // Adding the listener reports 10 at once, and adding it again has no effect. The same
        // modifier counts twice, giving 15 and 20. The new modifier value and base value are
        // silent until one removal reports 20 + 1 = 21. Removal by source then brings the value to
        // 20 without a call.
        stat.AddListener(heard.Add);
        stat.AddListener(heard.Add);
        stat.AddModifier(bonus);
        stat.AddModifier(bonus);
        bonus.Value = 1;
        stat.BaseValue = 20;
        stat.RemoveModifier(bonus);
        stat.RemoveAllModifiersFromSource("hat");

        Assert.Equal([10, 15, 20, 21], heard);
        Assert.Equal(20, stat.Value);
    }

    [Fact]
    public void Changing_the_hero_replaces_only_the_hero_layers()
    {
        StatGroup player = new(), hero = new();
        player.AddStat(StatKey.Dmg, 10, 0, 1000);
        player.AddModifier(StatKey.Dmg, new StatModifier(EStatMod.Flat, 1), "gun");
        hero.AddStat(StatKey.Dmg, 20, 0, 1000);
        hero.AddStat(StatKey.JumpCount, 2, 0, 5);
        hero.AddModifier(StatKey.Dmg, new StatModifier(EStatMod.Flat, 5), EStatSource.Hero);
        hero.AddModifier(StatKey.Dmg, new StatModifier(EStatMod.Flat, 100), "a battle buff");

        // The second call shows that repeating the replacement does not stack the hero's layers.
        player.ReplaceAllStatBySource(hero, EStatSource.SourceHero);
        player.ReplaceAllStatBySource(hero, EStatSource.SourceHero);

        // 20 from the hero's base, 1 from the gun that the player keeps and 5 from the hero. The
        // battle buff stays behind, as its source is not a hero source.
        Assert.Equal(26, player.GetValue(StatKey.Dmg));
        Assert.Equal((2, 5), (player.GetValue(StatKey.JumpCount), player.GetMaxConstraint(StatKey.JumpCount)));
        // A missing stat gives the caller's fallback, but the null group gives 0 in spite of it.
        Assert.Equal((7, 0), (player.GetValue(StatKey.Hp, 7), new NullStatGroup().GetValue(StatKey.Hp, 7)));
    }

    /// <summary>
    /// The scale of 2 doubles each number. With two parts the kind is Flat; a kind may also be
    /// given as a number, and the name Damage is read as Hp.
    /// </summary>
    [Theory]
    [InlineData("Dmg;PercentAdd;0.25", StatKey.Dmg, EStatMod.PercentAdd, 0.5f)]
    [InlineData("Dmg;0.25", StatKey.Dmg, EStatMod.Flat, 0.5f)]
    [InlineData("Damage;1;2", StatKey.Hp, EStatMod.PercentAdd, 4)]
    public void Modifier_texts_of_tables_are_read_and_scaled(string text, StatKey key, EStatMod kind, float value)
    {
        AttributeStatModifier change = new(text, 2);

        Assert.Equal((key, kind, value), (change.StatKey, change.Modifier.Type, change.Modifier.Value));
        // A value that is no number throws instead of counting as zero.
        Assert.Throws<FormatException>(() => new AttributeStatModifier("Dmg;much", 1));
    }

    private static StatModifier ModifierOf(string text) =>
        text.Split(' ') is [var kind, var value] ? new StatModifier(Enum.Parse<EStatMod>(kind), float.Parse(value)) : throw new FormatException(text);
}
