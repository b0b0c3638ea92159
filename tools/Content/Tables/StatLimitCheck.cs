/*
 * Totals, for each hero and each stat with a limit, the base value, the permanent gains and the
 * best equipment, and reports totals above the limit. Find collects the gains common to all heroes
 * once, then adds the hero's own. Sum lets a fresh Stat do the arithmetic, so flat and percentage
 * modifiers combine by the rules of that class.
 */
using Game.Data;
using Game.Meta;

namespace Content.Tables;

/// <summary>
/// Adds up the most that a player can own for one hero. What leads past the limit of a stat would be bought for nothing.
/// </summary>
internal static class StatLimitCheck
{
    public static IEnumerable<TableProblem> Find(DatabaseManager tables)
    {
        // Upgrade steps marked for all heroes count here, whichever hero they belong to; own
        // leaves them out so that they aren't added twice.
        AttributeStatModifier[] shared =
        [
            .. tables.Get<SkillTreeTable>().Chain.Select(static node => node.Modifier),
            .. tables.Get<TalentTable>().Rows.Select(static talent => talent.GetAttribute(talent.MaxLevel)),
            .. tables.Get<TechSkillDetailTable>().Rows.SelectMany(static node => node).Select(static step => step.Modifier),
            .. tables.Hero.Rows.SelectMany(static hero => hero.LevelUpgrades).Where(static step => step.IsUseForAllHero).Select(static step => step.Reward!),
        ];

        foreach (HeroEntity hero in tables.Hero.Rows)
        {
            PlayerStat bare = PlayerStat.Default;
            hero.SetBaseStat(bare);
            AttributeStatModifier[] own = [.. hero.LevelUpgrades.Where(static step => step is { Milestone: true, IsUseForAllHero: false }).Select(static step => step.Reward!)];

            foreach ((StatKey key, Stat stat) in bare.GetAllStat().Where(static stat => stat.Value.ConstraintMax < float.MaxValue))
            {
                // Only one item per slot counts, the best for this stat: items giving 0.05 and
                // 0.08 add 0.08. Another stat may pick a different item of the same slot.
                float most = Sum(stat.BaseValue, shared.Concat(own).Where(gain => gain.StatKey == key))
                    + tables.Equipment.Rows.GroupBy(static item => item.Type).Sum(slot => slot.Max(item => Sum(0, LinesOf(item).Where(line => line.StatKey == key))));
                // The margin keeps float rounding from reporting a total that just reaches the
                // limit.
                if (most > stat.ConstraintMax + 0.0001f)
                    yield return new TableProblem(tables.Hero.Files[0], 0, $"{hero.TypeHero}", null, $"can own {most:0.##} {key}, but only {stat.ConstraintMax:0.##} count");
            }
        }
    }

    private static float Sum(float start, IEnumerable<AttributeStatModifier> gains)
    {
        Stat stat = new(start);
        // The shared gains are summed again for every hero and stat, so each temporary Stat gets
        // clones.
        foreach (AttributeStatModifier gain in gains)
            stat.AddModifier(gain.Modifier.Clone());
        return stat.Value;
    }

    /// <summary>
    /// An item counts with its base lines of all rarities together.
    /// </summary>
    private static IEnumerable<AttributeStatModifier> LinesOf(EquipmentEntity item) =>
        from rarity in Enum.GetValues<ERarity>()
        let line = item.LineOf(rarity)
        where line is { Type: ETypeAffix.Base }
        select new AttributeStatModifier(line.Text, 1);
}
