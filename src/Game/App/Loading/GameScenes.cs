/*
 * Ties each scene key to a function that fills the scene's root and, for most scenes, to functions
 * that load its pictures. The loaders read the save and the level session when they are called, so
 * both must be set before that. The menu and campaign battles take their world from WorldPictures,
 * which GameLoader also uses to announce the group once the save is final.
 */
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Home;
using Game.Modes;
using Game.UI;
using Game.Visuals;

namespace Game.App;

/// <summary>Registers all scenes of the game, with the pictures that each needs.</summary>
internal static class GameScenes
{
    public static void Register()
    {
        Scenes.Add(SceneKey.LOADING, static root =>
        {
            root.Add(new Canvas(order: -1) { Children = [new UIBackgroundChangeSync()] });
            root.Add(PanelManager.CreateCanvas());
            root.Add(new SceneObject("Loader") { Components = [Host.Current.Create<GameLoader>()] });
        }, static () => Sprites.Load(PageKeeper.COMMON));
        Scenes.Add(SceneKey.DOWNLOADING, static root => root.Add(new SceneObject("Downloader") { Components = [new Downloader()] }));
        Scenes.Add(SceneKey.MENU, static root =>
        {
            AddFineLight(root);
            MenuGameScene.Build(root);
            root.Add(TouchPointer.CreateCanvas());
        }, LoadWorld);
        Scenes.Add(SceneKey.GAME, AddFineLight, static () => Sprites.Load("battle"), LoadBattleWorld);
        Scenes.Add(SceneKey.TOWERHALL_DESIGN, static root =>
        {
            AddFineLight(root);
            TowerHallScene.Build(root);
        }, TowerHallFeature.Preparations);
        // Adds world1 whatever the player's progress, after the same preparations as the design
        // scene.
        Scenes.Add(SceneKey.TOWERHALL_BATTLE, AddFineLight, [.. TowerHallFeature.Preparations, static () => Sprites.Load("world1")]);
    }

    /// <summary>The picture group of the world of the current run, or else of the highest reached world.</summary>
    public static string WorldPictures()
    {
        DatasaveManager saves = DataManager.Save;
        // A run in progress goes first: replaying a dungeon of world 2 after reaching world 5
        // gives "world2".
        int dungeon = saves.DungeonSession.IsPlaying ? saves.DungeonSession.CurrentDungeon : saves.Dungeon.CurrentDungeon;
        return $"world{Backdrop.WorldOf(dungeon)}";
    }

    private static void AddFineLight(SceneObject root)
    {
        if (DataManager.Save.General.IsHDR)
            root.Add(new SceneObject("FineLight") { Components = [new FineLight()] });
    }

    /// <summary>Guild events, the tower and resource dungeons have their own tiles and props.</summary>
    private static void LoadBattleWorld()
    {
        // The first match returns, so a campaign run still marked as playing in the save loads
        // nothing during a guild event or tower battle.
        if (LevelStarter.Instance.Session is { Mode: GameMode.GuildEvent } guildEvent)
        {
            GuildEventWorlds.LoadPictures(guildEvent.CurrentDungeon);
            return;
        }

        if (LevelStarter.Instance.Session is { Mode: GameMode.Tower })
        {
            TowerWorld.LoadPictures();
            return;
        }

        if (DataManager.Save.Get<DungeonEventSessionSave>() is { IsPlaying: true } run)
        {
            Sprites.Load($"world{EventWorlds.WorldOf(run.Type)}");
            // Uses entry 0 of the table for the run's type, whatever its level; a type without a
            // table passes null.
            EnemyPictures.Load(DataManager.Base.DungeonEventTables.GetValueOrDefault(run.Type)?.Get(0));
            return;
        }

        // Without a campaign run this still loads a world, but no enemy pictures follow.
        LoadWorld();
        if (DataManager.Save.DungeonSession is { IsPlaying: true } campaign)
            EnemyPictures.Load(DataManager.Base.Dungeon.Get(campaign.CurrentDungeon));
    }

    private static void LoadWorld() => Sprites.Load(WorldPictures());
}
