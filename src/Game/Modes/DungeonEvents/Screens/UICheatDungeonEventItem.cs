using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>The cheats of the resource dungeons: each event's level, a play that costs nothing, and a new day.</summary>
public sealed class UICheatDungeonEventItem(DungeonEventService dungeons, DatasaveManager saves) : UICheat
{
    public override void Init()
    {
        foreach (EDungeonEvent type in dungeons.Events)
        {
            Add(CheatKit.Line(
                $"{type}",
                new Label { Text = () => $"Level {dungeons.SaveOf(type).CurrentDungeon + 1}", Style = TextStyle.Label, Width = 140 },
                new UIButtonCheat("Next Level", () => NextLevel(dungeons.SaveOf(type))) { Name = $"CheatNextLevel{type}" },
                new UIButtonCheat("Play Test", () => dungeons.PlayTest(type)) { Name = $"CheatPlayTest{type}" }));
        }

        Add(new UIButtonCheat("Next Day", saves.NextDay));
    }

    /// <summary>The first level follows the last. Its victories are cleared, because a win would not advance the level otherwise.</summary>
    private static void NextLevel(DungeonEventSave save)
    {
        if (save.CurrentDungeon < save.LastDungeon)
        {
            save.ClearNextDungeon();
            return;
        }

        save.CurrentDungeon = 0;
        save.DungeonCleared.Clear();
        save.Save();
    }
}
