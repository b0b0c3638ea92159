using Game.Data;

namespace Content.Tables;

/// <summary>The levels of the resource dungeons. <c>./bench modes-events</c> measures how often they are won.</summary>
internal static class EventTables
{
    private const int LevelsPerEvent = 23;

    /// <summary>
    /// Level n of a resource dungeon multiplies the stages' enemy levels, 6 to 10, by n. Entering pays the base and each of
    /// the five stages a fifth of it.
    /// </summary>
    public static TableFile Levels()
    {
        TableFile table = new("DungeonEventConfig", "Event", "Dungeon", "MaxAdInDay", "FreePlay", "Energy", "Active", "Reward", "Base", "Increase", "EnemyLevel");
        AddEvent(EDungeonEvent.Gold, EResource.Gold, static level => 500 * (level + 1));
        AddEvent(EDungeonEvent.Scroll, EResource.EquipmentRdFragment, static level => 10 + 2 * level);
        AddEvent(EDungeonEvent.Stone, EResource.HeroStoneRdFragment, static level => 20 + 5 * level);
        return table;

        void AddEvent(EDungeonEvent type, EResource reward, Func<int, int> baseOf)
        {
            for (int level = 1; level <= LevelsPerEvent; level++)
                table.Add(type, level - 1, 1, 1, 0, 1, reward, baseOf(level), 0.2, level);
        }
    }

    /// <summary>The factors on the enemies' growth, by level. They follow what a player of that level can take with only four cards.</summary>
    public static TableFile Growth()
    {
        TableFile table = new("DungeonStatMul.events", "Mode", "Dungeon", "NormalHp", "NormalDmg", "BossHp", "BossDmg");
        for (int level = 1; level <= LevelsPerEvent; level++)
        {
            double factor = GrowthAt(level);
            table.Add(GameMode.DungeonEvent, level - 1, Math.Round(factor, 2), Math.Round(0.8 * factor, 2), 1, 1);
        }

        return table;
    }

    private static double GrowthAt(int level) => level switch
    {
        1 => 1,
        2 => 0.85,
        _ => 0.75 + 0.02 * (level - 3),
    };
}
