using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Battle;

/// <summary>
/// Takes the player into battles and back to the menu, behind the loading screen. One way at a time: what is asked for
/// meanwhile is left out.
/// </summary>
public sealed class LevelStarter(Templates templates, DatasaveManager saves, ShortTermMemoryService memories) : Service
{
    /// <summary>A battle that has not begun after so many seconds never will.</summary>
    private const float Patience = 20;

    private DungeonSessionSave? session;
    private Action? refund;

    public static LevelStarter Instance => Host.Current.Get<LevelStarter>();

    /// <summary>The battle that runs, from its own announcement until the next scene covers it.</summary>
    public GameController? GameController { get; private set; }

    /// <summary>The run of the level that was started last.</summary>
    public DungeonSessionSave? Session => session;

    /// <summary>Levels that were started since the program was.</summary>
    public int PlayCount { get; private set; }

    /// <summary>The player is on his way.</summary>
    public bool IsBusy { get; private set; }

    /// <summary>Whether the game has battles of this kind.</summary>
    public bool CanStart(GameMode mode) => !IsBusy && templates.Has(AddressOf(mode));

    /// <summary>Joins the run of the mode and leads into its battle. If that fails, no run stays open and the player is back in the menu.</summary>
    /// <param name="gameMode">Which battle.</param>
    /// <param name="dungeonId">Where.</param>
    /// <param name="eventType">Which resource, for the mode that has them.</param>
    /// <param name="failed">Gives back what the player paid.</param>
    public Task StartLevel(GameMode gameMode, int dungeonId, EDungeonEvent eventType = EDungeonEvent.None, Action? failed = null)
    {
        if (IsBusy)
            return Task.CompletedTask;

        Logger.Log($"START LEVEL {gameMode} {dungeonId}");
        session = Join(gameMode, dungeonId, eventType);
        session.Mode = gameMode;
        refund = failed;
        SoundController.Instance?.SoundData?.PlayStartSFX();
        SoundController.Instance?.StopMusic();
        PlayCount++;

        Change(SceneOf(gameMode), presented: () => Run(Begin(gameMode)), failed: GiveUp);
        return Task.CompletedTask;
    }

    public Task LoadMenuScene() => LoadScene(SceneKey.MENU);

    public Task LoadScene(string key)
    {
        if (!IsBusy)
            Change(key, presented: Arrive, failed: () => StayOut(key));
        return Task.CompletedTask;
    }

    /// <summary>The player leaves his battle for good: the run is over.</summary>
    public Task Leave()
    {
        if (IsBusy)
            return Task.CompletedTask;

        Logger.Log("QUIT 1");
        memories.Remember(new TrackingFirstTutorialMemory());
        memories.Remember(new BackToMenuMemory());

        if (session != null)
            RememberPlace(session);

        saves.DungeonSession.Clear();
        saves.Get<DungeonEventSessionSave>().Clear();
        session?.Clear();
        GameController?.ClearSession();
        DataManager.Features.EndTrial?.Invoke();
        return LoadMenuScene();
    }

    /// <summary>A room cannot be built: the player keeps what the run has won, gets the price back and is told so in the menu.</summary>
    public void GiveUp()
    {
        IsBusy = false;
        Rewards.Grant(session?.GetLoots() ?? []);
        session?.Clear();
        DataManager.Features.EndTrial?.Invoke();
        Listeners.Call(refund);
        refund = null;
        memories.Remember(new LevelFailedMemory());
        LoadMenuScene();
    }

    public override void OnInit() => Listen(EventKey.GameLoaded, controller => GameController = controller);

    private static string AddressOf(GameMode mode) => $"GameMode/{mode}_GameController";

    private static string SceneOf(GameMode mode) => mode == GameMode.TowerHall ? SceneKey.TOWERHALL_BATTLE : SceneKey.GAME;

    /// <summary>The menu comes back to the dungeon of an abandoned run, and to the screen from which an event was started.</summary>
    private void RememberPlace(DungeonSessionSave run)
    {
        Preferences.Set("LastDungeon", run.CurrentDungeon);

        string? screen = run.Mode switch
        {
            GameMode.DungeonEvent => "Panel/UIDungeonEventPanel",
            GameMode.GuildEvent => "Panel/UIGuildHallPanel",
            GameMode.Tower => "Panel/UITowerPanel",
            _ => null,
        };
        if (screen != null)
            memories.Remember(new MenuViewActionMemory(screen));
    }

    private DungeonSessionSave Join(GameMode mode, int dungeon, EDungeonEvent type)
    {
        DungeonSessionSave run = mode switch
        {
            GameMode.Normal or GameMode.Tutorial or GameMode.Training => saves.DungeonSession,
            GameMode.DungeonEvent => saves.Get<DungeonEventSessionSave>(),
            GameMode.Tower => saves.TowerSession,
            _ => new DungeonSessionSave(BaseDatasave.NotSave),
        };

        (run as DungeonEventSessionSave)?.SetDungeonEvent(type);
        if (mode != GameMode.TowerHall)
            run.JoinDungeon(dungeon);
        return run;
    }

    private void Change(string scene, Action presented, Action failed)
    {
        IsBusy = true;
        LoadingScreen.Instance?.Show();

        SceneLoader loader = new(scene);
        loader.onLastSceneHidden += _ => EndBattle();
        loader.onSceneLoading += static (_, progress) => LoadingScreen.Instance?.SetProgress(progress);
        loader.onSceneLoaded += loaded => Run(loaded.ActiveScene());
        loader.onScenePresented += _ => presented();
        loader.onSceneFailed += _ => failed();
    }

    private void EndBattle()
    {
        GameController? ended = GameController;
        GameController = null;
        if (ended is { IsAlive: true })
            ended.Destroy();
    }

    /// <summary>Who leaves the program meanwhile keeps his run.</summary>
    private async Task Begin(GameMode mode)
    {
        try
        {
            Logger.Log($"Load game mode: {mode}");
            Scenes.Current.Add(templates.Create(AddressOf(mode)));
            if (!await Until(() => GameController != null, Patience))
                throw new TimeoutException($"{AddressOf(mode)} does not say that it is there.");

            Task start = Initialize(GameController!);
            if (!await Until(() => start.IsCompleted, Patience))
                throw new TimeoutException($"{AddressOf(mode)} does not begin.");

            await start;
            Arrive();
        }
        catch (Exception error) when (!Host.Current.IsQuitting)
        {
            Logger.Error(AddressOf(mode), error);
            GiveUp();
        }
    }

    private async Task Initialize(GameController controller)
    {
        await controller.SetPlaySession(session!);
        controller.SetOpponent();
        await controller.Initialize();
    }

    private void Arrive()
    {
        IsBusy = false;
        LoadingScreen.Instance?.Hide();
    }

    /// <summary>Without the menu there is nowhere to go; from everywhere else it is the way out.</summary>
    private void StayOut(string scene)
    {
        IsBusy = false;
        if (scene != SceneKey.MENU)
            LoadMenuScene();
        else
            LoadingScreen.Instance?.Message = LocalizeText.GetLocalize(LocalizeKey.CommonKey._LoadingFailed);
    }
}
