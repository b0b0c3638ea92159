using Game.App;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Guilds;
using Game.Home;
using Game.Modes;
using Game.UI;

namespace Play;

/// <summary>The whole game without a window, from its first scene on, as fast as it runs. Each instance has a host of its own.</summary>
public sealed class HeadlessGame : IDisposable
{
    private const double SecondsToArrive = 60;

    private readonly Action<Host>? prepare;
    private readonly GuildSettings? guilds;
    private readonly Bot guest = new(BotProfile.Careful, 0);

    /// <param name="options">Without a folder the saves lie in memory, which outlives <see cref="Restart"/>.</param>
    /// <param name="prepare">Called for every new host before its first frame, for instance to add templates.</param>
    /// <param name="guilds">Where the guild database is; by default in memory.</param>
    /// <exception cref="DirectoryNotFoundException">The pictures are missing. Without them, guns would shoot from the hero's feet.</exception>
    public HeadlessGame(HostOptions options, Action<Host>? prepare = null, GuildSettings? guilds = null)
    {
        if (!Directory.Exists(ContentFolder.Path))
            throw new DirectoryNotFoundException($"There is no content in {ContentFolder.Path}. Publish the program into out/ of the repository.");

        (this.prepare, this.guilds) = (prepare, guilds);
        Host = Start(options.Folder == null ? options with { Storage = options.Storage ?? new MemoryStorage() } : options);
    }

    public Host Host { get; private set; }

    public Hands Hands => new(Host);

    /// <summary>The battle that is being played; null while a loading screen is up.</summary>
    public static BaseGameplayController? Battle => LevelStarter.Instance is { IsBusy: false, GameController: BaseGameplayController battle } ? battle : null;

    public static bool IsAtHome => Scenes.ActiveName == SceneKey.MENU && !LevelStarter.Instance.IsBusy;

    /// <summary>The state of the current battle in one line, for people.</summary>
    public static string Describe()
    {
        if (Battle is not { RoomEntity: { } room } battle || battle.GetMainActor() is not { } hero)
            return $"scene {Scenes.ActiveName}";

        IEnumerable<string> enemies = battle.GetEnemySpawnHandler().Enemies.Select(static enemy => $"{enemy.Object.TemplateId} {enemy.Position:0.0} {enemy.HealPercent:0%}");
        return $"stage {battle.Stage + 1}, room {room.RoomId} {room.Map}{(battle.IsStageCleared ? " (clear)" : "")}, {PanelManager.Instance?.Top?.Name}, "
            + $"hero at {hero.Position:0.0} with {hero.GetHealthPoint():0} health, cards [{string.Join(", ", battle.GetSession().BuffSession.Dungeon.BuffEquipped.Keys)}], "
            + $"enemies [{string.Join(", ", enemies)}]";
    }

    /// <summary>Gives the player's hero a level without paying for it.</summary>
    public static void SetHeroLevel(int level)
    {
        UserSave user = DataManager.Save.User;
        user.GetHeroCurrent().Level = level;
        user.Save();
    }

    /// <summary>A game that shows the tutorial to a new save, as the real program does.</summary>
    public static HeadlessGame WithTutorial(HostOptions options) => new(options, static host => host.Get<TutorialSwitch>().IsOn = true);

    /// <summary>Waits until the hero of the tutorial battle can be steered.</summary>
    public TutorialGameController EnterTutorial()
    {
        Await("the tutorial", static () => GameController.Instance is TutorialGameController { IsReady: true } && LoadingScreen.Instance is not { IsShown: true });
        return (TutorialGameController)GameController.Instance!;
    }

    /// <summary>Waits for the home screen and dismisses its pop-ups until the play button is free.</summary>
    public void GoHome() => Await("the home screen", () => IsAtHome && Hands.FindButton("ButtonPlay") != null);

    /// <summary>Presses the play button, with the energy for it.</summary>
    public void StartRun()
    {
        GoHome();
        ResourcesSave wallet = DataManager.Save.Resources;
        wallet.SetResource(EResource.Energy, Math.Max(wallet.GetResource(EResource.Energy), 5));
        Await("the battle", () => Battle != null, () => Hands.Tap("ButtonPlay"));
    }

    /// <summary>Starts a run at a later stage, counted from 1, as if the earlier ones had been played without gain.</summary>
    public void StartRunAt(int stage, int dungeon = 0, int? room = null)
    {
        GoHome();
        OpenStage(stage, dungeon, room);
        Await("the battle", () => Battle != null);
    }

    /// <summary>The same, from the home screen and without waiting for the battle.</summary>
    public static void OpenStage(int stage, int dungeon, int? room = null)
    {
        DungeonSessionSave run = DataManager.Save.DungeonSession;
        run.Clear();
        run.JoinStage(stage - 1);
        if (room is { } id)
        {
            RoomRoad.Build(DataManager.Base.Dungeon.GetDungeon(dungeon), run);
            run.MemoryMap!.RoomId[stage - 1] = id;
        }

        LevelStarter.Instance.StartLevel(GameMode.Normal, dungeon);
    }

    /// <summary>Says yes to the home screen's offer to continue the open run.</summary>
    public void Resume() => Await("the resumed battle", () => Battle != null, () => Hands.Tap("ButtonConfirm"));

    /// <summary>Gets into a battle by whichever way the home screen offers, without any help.</summary>
    public void ResumeOrStartRun() => Await("a battle", () => Battle != null, () => Hands.Tap("ButtonConfirm") || Hands.Tap("ButtonPlay"));

    /// <summary>Lets a bot play the current run until its result is shown.</summary>
    /// <param name="lastStage">Stops when the hero has left this stage, counted from 1.</param>
    public RunReport Play(Bot bot, int lastStage = int.MaxValue) => new RunSession(this, bot, lastStage).Play();

    /// <summary>Leaves the result panel, if one is shown, for the home screen.</summary>
    public void LeaveResult()
    {
        ConfirmResult();
        GoHome();
    }

    /// <summary>Returns to the home scene, where pop-ups may still cover the home screen.</summary>
    public void ConfirmResult() => Await("the end of the battle", static () => IsAtHome, () => Hands.Tap("ButtonConfirmEndGame"));

    /// <summary>Runs the game until something is reached.</summary>
    /// <param name="what">Names it in the exception after a minute.</param>
    /// <param name="isReached">Asked a few times a second.</param>
    /// <param name="press">Tried a few times a second; false lets the bot answer whatever pop-up is in the way.</param>
    public void Await(string what, Func<bool> isReached, Func<bool>? press = null)
    {
        for (double end = RealTime.Now + SecondsToArrive; !isReached(); Host.Run(0.1))
        {
            if (RealTime.Now > end)
                throw new TimeoutException($"The bot did not reach {what}: scene {Scenes.ActiveName}, panel {PanelManager.Instance?.Top?.Name}.");
            if (press?.Invoke() != true && PanelManager.Instance?.Top is { } top and not (UIMainMenuPanel or GameUIPanel))
                guest.Answer(top, Hands);
        }
    }

    /// <summary>Closes the game in good order and starts it again.</summary>
    /// <param name="change">Changes the options for the new start, such as its date.</param>
    public void Restart(Func<HostOptions, HostOptions>? change = null)
    {
        HostOptions options = Host.Options with { UtcStart = UtcClock.Now };
        options = change?.Invoke(options) ?? options;
        Host.Dispose();
        Host = Start(options);
    }

    public void Dispose() => Host.Dispose();

    private Host Start(HostOptions options)
    {
        Host host = Startup.Start(options, guilds);
        prepare?.Invoke(host);
        Scenes.Open(SceneKey.FIRST);
        return host;
    }
}
