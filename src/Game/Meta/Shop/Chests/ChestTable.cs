/*
 * Turns rows of drops into chests. Rows are read in order, and current carries the chest from a
 * row that names one to the rows below it that do not. The first row of a chest creates it with
 * prices and ad rules; each row then adds its drop if ProblemOfDrop finds nothing wrong. A chest
 * with a wrong first row stays in the table with IsSold false, so that its later rows still have a
 * chest to join.
 */
using Game.Data;

namespace Game.Meta;

/// <summary>The shop's chests. A wrong drop is left out, and so is a chest whose first row is wrong.</summary>
public sealed class ChestTable : DataTable<EChest, ChestEntity, ChestEquipmentRow>
{
    private EChest current;

    public override void Clear()
    {
        base.Clear();
        // Without this reset, a reload whose first row names no chest would continue the last
        // chest of the previous load.
        current = EChest.Silver;
    }

    protected override void Add(ChestEquipmentRow row, TableReader reader)
    {
        if (EnumText.TryParse(row.Chest, out EChest named))
            current = named;
        // Runs before the drop is checked, so a first row with a wrong drop still sets the chest's
        // prices.
        if (!Has(current))
            Add(current, CreateChest(row, reader));
        if (ProblemOfDrop(row, reader.Tables.Equipment) is { } problem)
            throw new TableException(problem);
        Require(current).AddRow(row);
    }

    private ChestEntity CreateChest(ChestEquipmentRow first, TableReader reader)
    {
        EResource key = EnumText.TryParse(first.Key, out EResource named) ? named : EResource.None;
        string? problem = ProblemOfChest(first);
        if (problem != null)
            reader.Report($"{current} is not sold: {problem}");
        return new ChestEntity(current, new ResourceData(EResource.Gem, first.Gem), new ResourceData(key, 1), first.RewardAdTime, first.RewardAdMaxDay)
        {
            IsSold = problem == null,
        };
    }

    private string? ProblemOfChest(ChestEquipmentRow first)
    {
        if (!EnumText.TryParse(first.Key, out EResource key))
            return $"its Key \"{first.Key}\" is no resource; write None for a chest without a key";
        if (current is EChest.Golden10 or EChest.Hero10 && key != EResource.None)
            return "one key would open ten chests";
        // ChestService skips the first loot when it puts in the guaranteed hero, so another group
        // in first place would be lost instead.
        if (current is EChest.Hero or EChest.Hero10 && first.RewardType != EChestReward.HeroFragment)
            return "its first group must be HeroFragment, which the guaranteed hero replaces";
        // 300 and -1 pass, while 0 and -5 are refused.
        return first.Gem is 0 or < ChestEntity.None ? "Gem must be a price or -1" : null;
    }

    private static string? ProblemOfDrop(ChestEquipmentRow row, EquipmentTable equipment)
    {
        if (row.RewardType == EChestReward.Equipment)
        {
            if (!equipment.Has(row.Id))
                return $"{row.Id} is not in Equipment";
            return EnumText.TryParse(row.Rarity, out ERarity _) ? null : $"\"{row.Rarity}\" is no rarity";
        }

        if (!EnumText.TryParse(row.Id, out EResource _))
            return $"\"{row.Id}\" is no resource";
        return row.Min > row.Max ? "Min is above Max" : null;
    }
}
