/*
 * Init adds a button for the saved floor and one that passes the floor present at the click.
 */
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>The cheats of the tower screen.</summary>
public sealed class UICheatTower(TowerService tower, TowerSessionSave session) : UICheat
{
    public override void Init()
    {
        Add(new UIButtonTowerMode(tower, session));
        Add(new UIButtonCheat("Pass Floor", () => tower.Pass(tower.PresentFloor)));
    }
}
