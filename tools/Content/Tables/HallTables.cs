/*
 * Computes the building table from formulas in the level, with no input beyond the constants here.
 * Buildings runs through the types and levels, and PropertiesOf decides how many rows a level
 * gets. CostOf and SecondsOf fill the price and time, which stand in the first of these rows only.
 */
using Game.Data;

namespace Content.Tables;

/// <summary>The levels of the tower hall's three buildings.</summary>
internal static class HallTables
{
    private const int Levels = 10;
    /// <summary>
    /// The last level takes 3 + 10 - 1 = 12 names, exactly the length of Defenders. Raising this or
    /// Levels without adding names makes the slice in PropertiesOf throw.
    /// </summary>
    private const int FirstDefenders = 3;
    private const int Minute = 60;
    private const int Hour = 60 * Minute;

    /// <summary>In the order in which the defence tower unlocks them.</summary>
    private static readonly string[] Defenders =
        ["Enemy0", "Enemy24", "Enemy22", "Enemy1", "Enemy4", "Enemy18", "Enemy21", "Enemy16", "Enemy20", "Enemy3", "Enemy17", "Knotling"];

    public static TableFile Buildings()
    {
        TableFile table = new("Building", "Id", "Type", "Level", "Cost", "TimeBuild", "Property");
        foreach (EBuilding type in Enum.GetValues<EBuilding>())
            for (int level = 1; level <= Levels; level++)
                foreach ((int index, string property) in PropertiesOf(type, level).Index())
                    table.Add((int)type + 1, type, level, index == 0 ? CostOf(type, level) : "", index == 0 ? SecondsOf(level) : 0, property);
        return table;
    }

    private static string CostOf(EBuilding type, int level)
    {
        int square = level * level;
        // A hall of level 3 costs 200 * 9 = 1800 gold and 50 * 9 = 450 steel. Level 1 asks for no
        // steel.
        return level == 1 ? "Gold;200" : $"Gold;{200 * square}|Steel;{(type == EBuilding.Hall ? 50 : 30) * square}";
    }

    /// <summary>
    /// Level 2 takes 600 seconds, level 3 takes 2400 and level 10 takes 48600.
    /// </summary>
    private static int SecondsOf(int level) => level == 1 ? 10 : 10 * Minute * (level - 1) * (level - 1);

    private static string[] PropertiesOf(EBuilding type, int level) => type switch
    {
        EBuilding.Hall =>
        [
            $"Idle;{10 * Minute};Resource;Gold;{12 * level}",
            $"Idle;{3 * Hour};Resource;EquipmentRdFragment;{level}",
            .. level >= 5 ? [$"Idle;{12 * Hour};Equipment;Common;-1;-1;1"] : Array.Empty<string>(),
            $"MaxTime;{12 * Hour}",
            $"Steal;Resource;Gold;{200 * level}",
            $"Steal;Resource;Steel;{30 * level}",
        ],
        EBuilding.SteelQuarry => [$"Idle;{10 * Minute};Resource;Steel;{level}", $"MaxTime;{12 * Hour}", $"MaxCapacity;Steel;{600 * level}"],
        _ => [$"Minion;({string.Join(',', Defenders[..(FirstDefenders + level - 1)])});{3 + level / 2};{8 - level / 3}", $"Buff;{3 + level / 3}"],
    };
}
