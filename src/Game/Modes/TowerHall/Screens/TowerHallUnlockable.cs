/*
 * Gives the tower hall its own key and number for the unlock rule in DungeonUnlockable.
 */
using Game.UI;

namespace Game.Modes;

public sealed class TowerHallUnlockable() : DungeonUnlockable("[TowerHall]Dungeon_Unlock", 2);
