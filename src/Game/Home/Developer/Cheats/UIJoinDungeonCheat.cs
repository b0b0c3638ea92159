/*
 * Adds a line with a number field and a Join button to the home screen's cheats. Join validates
 * the number and closes the panel, then Play hides the home screen and starts the level.
 */
using System.Globalization;
using Game.Battle;
using Game.Data;
using Game.UI;

namespace Game.Home;

/// <summary>Starts any world of the campaign, locked or not, without energy.</summary>
public sealed class UIJoinDungeonCheat(UIMainMenuPanel home, DungeonTable dungeons, DataliveManager live, DatasaveManager saves, LevelStarter levels) : UICheat
{
    public UITextInput DungeonInput { get; } = CheatKit.Input($"0 to {dungeons.Worlds.Count() - 1}");

    public override void Init() => Add(CheatKit.Line("Dungeon", DungeonInput, new UIButtonCheat("Join", Join)));

    public void Join()
    {
        // Text that is no integer, a negative number and an id missing from the table all end in
        // the same refusal, with the panel left open.
        if (!int.TryParse(DungeonInput.Value, CultureInfo.InvariantCulture, out int dungeon) || dungeon < 0 || !dungeons.Has(dungeon))
        {
            CheatKit.Refuse("Out of index map!");
            return;
        }

        ClosePanel();
        levels.Run(Play(dungeon));
    }

    private async Task Play(int dungeon)
    {
        // Set before the broadcast, so that its listeners can already read the new dungeon.
        live.DungeonLive.CurrentDungeon = dungeon;
        saves.User.PlaySession();
        Messenger.Broadcast(EventKey.Action_PlayDungeon);
        home.TouchMode = TouchMode.Blocked;
        await home.HideByTransitions();
        saves.ClearSession();
        await levels.StartLevel(GameMode.Normal, dungeon);
    }
}
