/*
 * Opens the panel for the current world unless it is marked as presented, and sets that mark only
 * once the panel is gone, so a presentation that is cut short stays due.
 */
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Home;

/// <summary>Presents the world that the player has just reached, once.</summary>
public sealed class NotifyQueueNewDungeon(Owner home) : NotifyQueueData("New Dungeon")
{
    private const float Rest = 1.5f;

    public override bool IsShowOnly { get; set; }

    public override async Task Notify()
    {
        DungeonSave dungeons = DataManager.Save.Dungeon;
        int dungeon = dungeons.CurrentDungeon;
        if (dungeons.IsShowAnimDungeon(dungeon))
            return;

        for (int earlier = 0; earlier < dungeon; earlier++)
            dungeons.ShowAnimDungeon(earlier);
        // Past the last world there is nothing to present, and the world stays unmarked.
        if (!DataManager.Base.Dungeon.Has(dungeon))
            return;

        UINewDungeonPanel panel = PanelManager.Create<UINewDungeonPanel>();
        panel.Show(dungeon);
        await home.Until(() => panel.IsGone);
        dungeons.ShowAnimDungeon(dungeon);
        await home.Wait(Rest);
    }
}
