using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>Opens a feature's button, and its red dot, once the player has reached a dungeon.</summary>
public class DungeonUnlockable(string key, int standard) : AndOperatorCondition, IUnlockable
{
    private readonly ValueConfigSearch unlock = new(key, standard);

    /// <summary>Counted from 0.</summary>
    public int Dungeon => unlock.IntValue;

    public override bool Validate() => DataManager.Save.Dungeon.CurrentDungeon >= Dungeon;
}
