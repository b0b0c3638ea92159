using Game.Data;

namespace Game.Battle;

/// <summary>A weapon to load, with the item that gives it its numbers.</summary>
public sealed record WeaponData(WeaponBase Weapon, EquippableItem? Item = null);
