namespace Game.Data;

/// <summary>Computes what table, level, stars and milestones add to a hero's stats.</summary>
internal static class HeroLayers
{
    /// <summary>Replaces the base values, the growth by levels, and the milestones that only this hero gets.</summary>
    public static void ApplyLevelAndStar(IStatGroup stats, HeroEntity row, int level, int star)
    {
        HeroStarUpgradeEntity? bonus = row.StarOf(star);
        row.SetBaseStat(stats);
        stats.SetBaseValue(StatKey.Hp, row.BaseHp + (bonus?.HpBaseAdd ?? 0));
        stats.SetBaseValue(StatKey.Dmg, row.BaseDmg + (bonus?.DmgBaseAdd ?? 0));

        stats.RemoveModifiersFromSource(EStatSource.Hero);
        Grow(StatKey.Dmg, row.DmgGrown + (bonus?.DmgGrownAdd ?? 0));
        Grow(StatKey.Hp, row.HpGrown + (bonus?.HpGrownAdd ?? 0));

        stats.RemoveModifiersFromSource(EStatSource.HeroLevelModifier);
        AddAll(stats, Milestones(row, level, forAll: false), EStatSource.HeroLevelModifier);

        void Grow(StatKey key, float perLevel) =>
            stats.AddModifier(key, new StatModifier(EStatMod.Flat, perLevel * level), EStatSource.Hero);
    }

    /// <summary>The rewards of the milestones up to a level: those for the hero alone, or those for all heroes.</summary>
    public static IEnumerable<AttributeStatModifier> Milestones(HeroEntity row, int level, bool forAll)
    {
        for (int i = 0; i < Math.Min(level, row.LevelUpgrades.Count); i++)
            if (row.LevelUpgrades[i] is { Milestone: true } step && step.IsUseForAllHero == forAll)
                yield return step.Reward!;
    }

    public static void AddAll(IStatGroup stats, IEnumerable<AttributeStatModifier> modifiers, string source)
    {
        foreach (AttributeStatModifier modifier in modifiers)
            stats.AddModifier(modifier.StatKey, modifier.Modifier, source);
    }
}
