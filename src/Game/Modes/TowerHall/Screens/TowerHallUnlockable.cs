using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>Opens the hall's button, and its red dot, once the player has reached a dungeon.</summary>
public sealed class TowerHallUnlockable : AndOperatorCondition, IUnlockable
{
    private readonly ValueConfigSearch unlock = new("[TowerHall]Dungeon_Unlock", 2);

    /// <summary>Counted from 0.</summary>
    public int Dungeon => unlock.IntValue;

    public override bool Validate() => DataManager.Save.Dungeon.CurrentDungeon >= Dungeon;
}
