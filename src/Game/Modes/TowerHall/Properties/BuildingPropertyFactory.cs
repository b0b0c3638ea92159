/*
 * Turns one semicolon-separated text into the property record for its key. Field 0 picks the case
 * and the later fields supply the arguments, so the numbers in each case define the column order
 * of the text.
 */
using Game.Data;

namespace Game.Modes;

/// <summary>Reads the property texts of the building table.</summary>
internal static class BuildingPropertyFactory
{
    /// <returns>Null for an unknown key.</returns>
    /// <exception cref="FormatException">A field is missing or no number.</exception>
    public static BuildingProperty? CreateProperty(string text, LootReader reader)
    {
        LootFields fields = new(text, reader);
        return fields.Text(0) switch
        {
            EBuildingProperty.Idle_Key => new IdleResourceProperty(Number(1), LootFrom(2)),
            EBuildingProperty.MaxIdleTime_Key => new MaxIdleTimeProperty(Number(1)),
            EBuildingProperty.MaxCapacity_Key => new MaxCapacityProperty(fields.Member<EResource>(1), fields.Integer(2)),
            EBuildingProperty.MinionSpawn_Key => new MinionSpawnProperty(Ids(1), Number(2), Number(3)),
            EBuildingProperty.BuildingTime_Key => new BuildingTimeProperty(Number(1)),
            EBuildingProperty.Buff_Key => new BuildingBuffProperty(Number(1)),
            EBuildingProperty.Steal_Key => new StealResourceProperty(LootFrom(1)),
            _ => null,
        };

        // Clamps before the cast so that a large number cannot wrap around: 3000000000 becomes
        // 2147483647, and -3 becomes 0.
        int Number(int field) => (int)Math.Clamp(fields.Integer(field), 0, int.MaxValue);

        // "(a, b,)" gives "a" and "b", and "()" gives an empty array.
        string[] Ids(int field) => fields.Text(field).ToString().Trim('(', ')').Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

        // Loot may span several fields, so everything from the given one on is joined again: from
        // field 2, "k;60;a;b" yields "a;b".
        LootParams LootFrom(int field) => new LootParams(string.Join(';', text.Split(';').Skip(field)), reader) is { Data: not null } loot
            ? loot
            : throw new FormatException($"\"{text}\" names no loot");
    }
}
