namespace Game.Data;

/// <summary>
/// What parsing a loot text needs: the equipment table, a random source with an exclusive upper bound, and a callback for unknown
/// names, which read as member 0.
/// </summary>
internal sealed record LootReader(EquipmentTable Equipment, Func<int, int, int> Draw, Action<string> Report)
{
    /// <summary>For texts that are read while the game runs.</summary>
    public static LootReader Current => new(DataManager.Base.Equipment, Dice.Range, Logger.LogWarning);
}
