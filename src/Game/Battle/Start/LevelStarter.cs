using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Battle;

/// <summary>
/// Starts battles and returns to the home screen, behind the loading screen. Calls during a scene change are
/// ignored.
/// </summary>
public sealed class LevelStarter(Templates templates, DatasaveManager saves, ShortTermMemoryService memories) : Service
{
    /// <summary>A battle must start within this time, in seconds.</summary>
    private const float Timeout = 20;

    private DungeonSessionSave? session;
    private Action? refund;

    public static LevelStarter Instance => Host.Current.Get<LevelStarter>();

    /// <summary>The current battle, from its own announcement until a scene change has covered it.</summary>
    public GameController? GameController { get; private set; }

    /// <summary>The run of the level that was started last.</summary>
    public DungeonSessionSave? Session => session;

    /// <summary>The number of levels started in this session.</summary>
    public int PlayCount { get; private set; }

    /// <summary>Whether a scene change is in progress.</summary>
    public bool IsBusy { get; private set; }

    /// <summary>Whether a battle of this mode exists and can be started now.</summary>
    public bool CanStart(GameMode mode) => !IsBusy && templates.Has(AddressOf(mode));

    /// <summary>
    /// Starts or continues a run and opens its battle. If that fails, the run is cleared and the player returns to
    /// the home screen.
    /// </summary>
    /// <param name="gameMode">The kind of battle.</param>
    /// <param name="dungeonId">The number of the dungeon or stage.</param>
    /// <param name="eventType">The type of a resource dungeon.</param>
    /// <param name="failed">Refunds the price if the level cannot be started.</param>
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

    /// <summary>Abandons the current run and returns to the home screen.</summary>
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

    /// <summary>
    /// Called when a level or room cannot be built. The player keeps the loot of the run, gets the price back, and
    /// sees a message on the home screen.
    /// </summary>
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

    /// <summary>Notes the dungeon of an abandoned run on the device, and makes the home screen reopen the screen from which an event was started.</summary>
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

        if (run is { IsPlaying: true, IsPlayable: false })
            run.Clear();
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

    /// <summary>Creates and starts the battle. If the program ends meanwhile, the run stays saved.</summary>
    private async Task Begin(GameMode mode)
    {
        try
        {
            Logger.Log($"Load game mode: {mode}");
            Scenes.Current.Add(templates.Create(AddressOf(mode)));
            if (!await Until(() => GameController != null, Timeout))
                throw new TimeoutException($"{AddressOf(mode)} was not created in time.");

            bool isHeroBorrowed = memories.HasMemory<HeroGameplayDataMemory>();
            Task start = Initialize(GameController!);
            if (!await Until(() => start.IsCompleted, Timeout))
                throw new TimeoutException($"{AddressOf(mode)} did not start in time.");

            await start;
            if (!isHeroBorrowed)
                saves.TryHero.SetLentForNextRun(false);
            Arrive();
        }
        catch (Exception error) when (!Host.Current.IsQuitting)
        {
            Logger.LogError(AddressOf(mode), error);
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

    /// <summary>Returns to the home screen. If that is the scene that failed, shows an error instead.</summary>
    private void StayOut(string scene)
    {
        IsBusy = false;
        if (scene != SceneKey.MENU)
            LoadMenuScene();
        else
            LoadingScreen.Instance?.Message = LocalizeText.GetLocalize(LocalizeKey.CommonKey._LoadingFailed);
    }
}
