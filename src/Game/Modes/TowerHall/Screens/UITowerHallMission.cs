/*
 * Builds one item for each row of the mission table, in the table's order, below the screen bar.
 * Visibility is read from the saved progress, so the list disappears without being told of the
 * last claim.
 */
using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>The list of missions, which leaves when all of them are claimed.</summary>
internal sealed class UITowerHallMission : Column
{
    public UITowerHallMission(TowerHallMissionTable table)
    {
        TowerHallMissionSaves progress = DataManager.Save.Get<TowerHallMissionSaves>();
        Name = "Missions";
        Anchor = Anchor.TopLeft;
        Margin = new Edges(32, UIScreenBar.Room + 18, 0, 0);
        Spacing = 10;
        IsShown = () => !progress.IsClaimedAll;
        Add(new UITweenFadeMove { Offset = new Vector2(-420, 0) });
        Children = [.. table.Rows.Select(static row => new UITowerHallMissionItem(row))];
    }
}
