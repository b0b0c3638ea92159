using Game.Core;
using Game.Data;
using Game.Home;

namespace Game.App;

/// <summary>All scenes of the game, with the pictures that have to be there when they are shown.</summary>
internal static class GameScenes
{
    public static void Register()
    {
        Scenes.Add(SceneKey.FIRST, static root => root.Add(InitLoader.Create()));
        Scenes.Add(SceneKey.LOADING, static root => root.Add(new SceneObject("Loader") { Components = [new GameLoader()] }));
        Scenes.Add(SceneKey.MENU, MenuGameScene.Build, static () => Sprites.Load("menu"), static () => Sprites.Load("worlds"), LoadWorld);
        Scenes.Add(SceneKey.GAME, static _ => { }, LoadWorld);
    }

    /// <summary>The world in which the player plays, or else the one that he has reached.</summary>
    private static void LoadWorld()
    {
        DatasaveManager saves = DataManager.Save;
        int dungeon = saves.DungeonSession.IsPlaying ? saves.DungeonSession.CurrentDungeon : saves.Dungeon.CurrentDungeon;
        Sprites.Load($"world{Math.Max(dungeon, 0) % Backdrop.WorldCount + 1}");
    }
}
