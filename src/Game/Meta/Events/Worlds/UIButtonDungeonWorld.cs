/*
 * Adds a home tile for the worlds, with a badge and the condition for unclaimed milestones; a
 * press leaves the panel above it for UIDungeonWorldPanel.
 */
using Game.UI;

namespace Game.Meta;

/// <summary>Opens the milestones of the worlds from the home screen.</summary>
public sealed class UIButtonDungeonWorld : UITileButton
{
    public UIButtonDungeonWorld()
    {
        (Name, Title) = ("ButtonDungeonWorld", "Quest/Tab_Worlds");
        Picture = static () => "goals/map";
        Add(Host.Current.Create<DungeonWorldNotifyCondition>());
        Add(new UIBadge());
    }

    protected override void Action()
    {
        // Without a panel above, a press does nothing.
        if (FindAbove<Panel>() is { } home)
            home.Run(home.LeaveFor<UIDungeonWorldPanel>());
    }
}
