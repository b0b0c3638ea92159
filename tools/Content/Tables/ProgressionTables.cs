/*
 * Writes four progression tables, mostly from formulas in this class; only the talent prices
 * depend on a loaded table. Make builds them in a fixed order. The skill tree and the research
 * share the Gain record, which pairs a stat with the kind and size of its change. The ids of
 * research nodes and mine rows come from counting, so inserting an entry renumbers the ones after
 * it.
 */
using Game.Data;
using Game.Meta;

namespace Content.Tables;

/// <summary>The formulas of the skill tree, the talents' prices, the research and the mine.</summary>
internal static class ProgressionTables
{
    /// <summary>
    /// Odd, since the tree steps from 1 by 2; it therefore has 50 levels of three nodes.
    /// </summary>
    private const int LastTreeLevel = 99;
    private const int ResearchLevels = 5;

    /// <summary>The third node of a tree level takes these in turn.</summary>
    private static readonly Gain[] TreeExtras =
    [
        Flat(StatKey.CritRate, 0.004), Flat(StatKey.DmgIncreaseBoss, 0.01), Flat(StatKey.HealMul, 0.002), Flat(StatKey.CoinMul, 0.01), Share(StatKey.DroneDmg, 0.03),
    ];

    /// <summary>What one level of each technology node gains, column by column. The nodes are numbered in this order.</summary>
    private static readonly Gain[][] ResearchColumns =
    [
        [Flat(StatKey.QuagmireMul, 0.05)],
        [Flat(StatKey.HoekStorage, 5), Share(StatKey.Hp, 0.01), Share(StatKey.Dmg, 0.01)],
        [Flat(StatKey.HoekReduceTime, 0.05), Flat(StatKey.HealMul, 0.002), Share(StatKey.DroneDmg, 0.04)],
        [Flat(StatKey.CritRate, 0.006)],
        [Flat(StatKey.ResourceIdleTime, 0.1), Flat(StatKey.CoinMul, 0.02), Share(StatKey.DroneFireRate, 0.02)],
        [Flat(StatKey.IncreaseAllResourceIdle, 0.04), Share(StatKey.Hp, 0.01), Share(StatKey.Dmg, 0.01)],
        [Share(StatKey.FireRate, 0.01)],
    ];

    /// <summary>Each layer but the first begins at its value.</summary>
    private static readonly int[] MineBands = [10, 100, 300, 600, 1000, 1600];

    public static TableFile[] Make(DatabaseManager tables) => [SkillTree(), TalentPrices(tables.Get<TalentTable>()), Research(), Mine()];

    private static Gain Flat(StatKey stat, double value) => new(stat, EStatMod.Flat, value);

    private static Gain Share(StatKey stat, double value) => new(stat, EStatMod.PercentAdd, value);

    /// <summary>Three nodes at each odd account level.</summary>
    private static TableFile SkillTree()
    {
        TableFile table = new("SkillTree", "Level", "Index", "Stat", "StatMod", "Value", "CostType", "CostValue");
        for (int level = 1; level <= LastTreeLevel; level += 2)
        {
            // Integer division turns the odd levels 1, 3, 5 into 0, 1, 2, so the extras advance by
            // one per tree level. Level 9 takes the fifth, and level 11 starts again with the
            // first.
            Gain[] nodes = [Share(StatKey.Hp, 0.008), Share(StatKey.Dmg, 0.008), TreeExtras[level / 2 % TreeExtras.Length]];
            foreach ((int index, Gain gain) in nodes.Index())
                table.Add(level, index, gain.Stat, gain.Kind, gain.Value, EResource.Gold, 100 * level);
        }

        return table;
    }

    private static TableFile TalentPrices(TalentTable talents)
    {
        TableFile table = new("TalentCost", "Id", "CostType", "CostValue");
        // The price depends on how many talent levels were taken before, not on which talent is
        // raised. Talents with 5 and 3 levels would give rows 0 to 7, costing 100 to 800 gold.
        for (int taken = 0; taken < talents.Rows.Sum(talent => talent.MaxLevel); taken++)
            table.Add(taken, EResource.Gold, 100 * (taken + 1));
        return table;
    }

    /// <summary>Price and time grow with the column and with the level.</summary>
    private static TableFile Research()
    {
        TableFile table = new("TechSkillDetail", "Id", "Modifier", "Cost", "Time");
        // The column counts from 1, while the id counts from 0 across all columns. HoekReduceTime,
        // the first of column 3, thus gets id 4, after one node in column 1 and three in column 2.
        foreach ((int id, (int column, Gain gain)) in ResearchColumns.SelectMany((gains, index) => gains.Select(gain => (index + 1, gain))).Index())
        {
            // The levels of a node share its id and modifier, and only their order tells them
            // apart. Level 5 in column 3 costs 20 * 3 * 5 = 300 and takes 180 * 3 * 5 = 2700. The
            // modifier is formatted with the invariant culture here, because TableFile.Add
            // receives it as finished text and can't correct a decimal comma.
            for (int level = 1; level <= ResearchLevels; level++)
                table.Add(id, FormattableString.Invariant($"{gain.Stat};{gain.Kind};{gain.Value}"), $"{EResource.Quagmire};{20 * column * level}", 180 * column * level);
        }

        return table;
    }

    /// <summary>All layers have the same chances; the deeper ones pay more.</summary>
    private static TableFile Mine()
    {
        TableFile table = new("Quagmire", "Id", "Type", "Reward", "Hp", "MaxHeight", "Weight", "Icon");
        int id = 0;
        for (int layer = 1; layer <= MineBands.Length; layer++)
        {
            int height = MineBands[layer - 1];
            // The ten weights of a layer add up to 100, so each reads as a percentage; changing
            // one means balancing another. The id runs on through the layers, from 0 to 59.
            table.Add(id++, EQuagmire.Normal, "", 1, height, 38, "");
            table.Add(id++, EQuagmire.Null, "", 0, height, 18, "");
            table.Add(id++, EQuagmire.Stone, "", 2, height, 16, "");
            table.Add(id++, EQuagmire.Normal, Loot(EResource.Quagmire, 2 * (layer + 1)), 1, height, 12, "ore");
            table.Add(id++, EQuagmire.Stone, Loot(EResource.Quagmire, 6 * (layer + 1)), 3, height, 4, "ore.rich");
            table.Add(id++, EQuagmire.Normal, Loot(EResource.Gold, 50 * layer), 1, height, 4, "gold");
            // Integer division raises the amount at every second layer: 1 in layer 1, 2 in layers
            // 2 and 3, 4 in layer 6.
            table.Add(id++, EQuagmire.Normal, Loot(EResource.EquipmentRdFragment, layer / 2 + 1), 1, height, 4, "fragments");
            table.Add(id++, EQuagmire.Normal, Loot(EResource.Gem, 2), 1, height, 2, "gems");
            table.Add(id++, EQuagmire.Normal, Loot(EResource.Drill, 1), 1, height, 1, "drill");
            table.Add(id++, EQuagmire.Normal, Loot(EResource.Bomb, 1), 1, height, 1, "bomb");
        }

        return table;
    }

    private static string Loot(EResource resource, int amount) => $"Resource;{resource};{amount}";

    /// <summary>
    /// Value has to stay a double, since TableFile.Add rounds only that type to four places.
    /// </summary>
    private sealed record Gain(StatKey Stat, EStatMod Kind, double Value);
}
