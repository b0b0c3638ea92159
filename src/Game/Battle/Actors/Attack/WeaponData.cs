using Game.Data;

namespace Game.Battle;

/// <summary>A weapon to load, with the item that defines its stats.</summary>
public sealed record WeaponData(WeaponBase Weapon, EquippableItem? Item = null);
