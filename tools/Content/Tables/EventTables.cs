using Game.Data;

namespace Content.Tables;

/// <summary>The levels of the resource dungeons. <c>./bench modes-events</c> measures how often they are won.</summary>
internal static class EventTables
{
    private const int LevelsPerEvent = 23;

    /// <summary>The growth factors at the levels that were measured. From the second world on, equipment outgrows the enemies' level.</summary>
    private static readonly (int Level, double Hp, double Dmg)[] Anchors =
        [(1, 1.08, 0.86), (2, 0.85, 0.68), (3, 0.77, 0.62), (7, 1.25, 1.4), (13, 2.03, 2.9), (LevelsPerEvent, 3.6, 6.9)];

    /// <summary>
    /// Level n of a resource dungeon multiplies the stages' enemy levels, 6 to 10, by about n; each event's
    /// strength evens out its rooms. Entering pays the base and each of the five stages a fifth of it.
    /// </summary>
    public static TableFile Levels()
    {
        TableFile table = new("DungeonEventConfig", "Event", "Dungeon", "MaxAdInDay", "FreePlay", "Energy", "Active", "Reward", "Base", "Increase", "EnemyLevel");
        AddEvent(EDungeonEvent.Gold, EResource.Gold, strength: static _ => 0.95, static level => 300 * (level + 1));
        AddEvent(EDungeonEvent.Scroll, EResource.EquipmentRdFragment, strength: ScrollStrength, static level => 10 + 2 * level);
        AddEvent(EDungeonEvent.Stone, EResource.HeroStoneRdFragment, strength: static _ => 1, static level => 20 + 5 * level);
        return table;

        void AddEvent(EDungeonEvent type, EResource reward, Func<int, double> strength, Func<int, int> baseOf)
        {
            for (int level = 1; level <= LevelsPerEvent; level++)
                table.Add(type, level - 1, 1, 1, 0, 1, reward, baseOf(level), 0.2, Math.Round(strength(level) * level, 2));
        }
    }

    /// <summary>The factors on the enemies' growth, by level. They follow what a player of that level can take with only four cards.</summary>
    public static TableFile Growth()
    {
        TableFile table = new("DungeonStatMul.events", "Mode", "Dungeon", "NormalHp", "NormalDmg", "BossHp", "BossDmg");
        for (int level = 1; level <= LevelsPerEvent; level++)
        {
            (double health, double damage) = GrowthAt(level);
            table.Add(GameMode.DungeonEvent, level - 1, health, damage, 1, 1);
        }

        return table;
    }

    /// <summary>The hunt's few shooters are hard at first, and easy for a player with the equipment of later worlds.</summary>
    private static double ScrollStrength(int level) => Math.Clamp(0.93 + 0.02 * (level - 7), 0.93, 1.05);

    private static (double Hp, double Dmg) GrowthAt(int level)
    {
        int next = Array.FindIndex(Anchors, 1, anchor => anchor.Level >= level);
        var (from, to) = (Anchors[next - 1], Anchors[next]);
        double share = (double)(level - from.Level) / (to.Level - from.Level);
        return (Math.Round(double.Lerp(from.Hp, to.Hp, share), 2), Math.Round(double.Lerp(from.Dmg, to.Dmg, share), 2));
    }
}
