using Game.Battle;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.App;

/// <summary>Gets the game ready behind the loading screen and leads into the first scene.</summary>
internal sealed class GameLoader : Component
{
    /// <summary>Whatever is not there after so many seconds, the game starts without.</summary>
    private const float PATIENCE = 3;

    public override TimeKind Time => TimeKind.Real;

    protected override void OnStarted() => Run(Load());

    private async Task Load()
    {
        LoadingScreen.Instance?.Show();
        await Step("sound data", LoadSound);
        await Step("services", StartServices);
        Enter();
    }

    /// <summary>What fails costs the player that one thing, not the game.</summary>
    private static async Task Step(string name, Func<Task> step)
    {
        Logger.Log($"=========LOADING : {name}");
        try
        {
            await step();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Logger.Error(name, error);
        }
    }

    private async Task LoadSound()
    {
        SoundController sound = SoundController.Instance!;
        Task loading = sound.LoadResource(progress => LoadingScreen.Instance?.SetProgress(progress));
        if (await Until(() => loading.IsCompleted, PATIENCE))
            await loading;
        sound.SoundData?.PlayMenuTheme();
    }

    private static Task StartServices()
    {
        DataManager.Features.Player?.Initialize();
        Host.Current.Get<Architecture>().StartServices();
        return Task.CompletedTask;
    }

    /// <summary>Who is new learns to play first, as soon as there is a battle for it.</summary>
    private static void Enter()
    {
        LevelStarter levels = LevelStarter.Instance;
        if (!DataManager.Save.General.IsGameTutFinished && levels.CanStart(GameMode.Tutorial))
            levels.StartLevel(GameMode.Tutorial, -1);
        else
            levels.LoadMenuScene();
    }
}
