namespace Game.Data;

/// <summary>An item of a loadout.</summary>
public sealed record EquipmentModel(string Id, int Level, ERarity Rarity, EEquipment Type);
