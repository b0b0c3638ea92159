namespace Game.Data;

/// <summary>
/// What reading a loot text needs: the equipment that it names, dice for random amounts, and somebody to tell
/// of words that nobody knows, which read as the first member of their kind. A draw never gives its upper end.
/// </summary>
internal sealed record LootReader(EquipmentTable Equipment, Func<int, int, int> Draw, Action<string> Report)
{
    /// <summary>For texts that are read while the game runs.</summary>
    public static LootReader Current => new(DataManager.Base.Equipment, Dice.Range, Logger.Warn);
}
