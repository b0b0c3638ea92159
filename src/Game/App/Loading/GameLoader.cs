using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Home;
using Game.Modes;
using Game.Online;
using Game.UI;

namespace Game.App;

/// <summary>Loads the game behind the loading screen and opens the first scene. Steps that fail or time out are skipped.</summary>
internal sealed class GameLoader(
    Architecture services, DatasaveManager saves, PlayerContext player, LevelStarter levels, TutorialSwitch tutorial,
    ShortTermMemoryService memories, Authentication accounts, RemoteConfigHandler config, CloudSaveController cloud) : Component
{
    /// <summary>The maximum wait for an external service, in seconds.</summary>
    private const float Timeout = 3;
    private const float SecondsAfterChoice = 0.2f;
    private const float SecondsOfWelcome = 1;

    public override TimeKind Time => TimeKind.Real;

    protected override void OnStarted() => Run(Load());

    private async Task Load()
    {
        LoadingScreen.Instance?.Show();
        await Step("load sound data", LoadSound);
        await Until(() => accounts.IsReady && config.IsReady, Timeout);
        await Step("check version", () => Host.Current.Create<GameVersionChecker>().CheckNewVersionGame(this));
        await Step("sign in", HandleLogin);
        await Step("check cloud save", ReconcileCloudSave);

        // The save is final from here on. Its world is unpacked in the background while the services start.
        Host.Current.Pages.Expect(GameScenes.WorldPictures());
        await Step("start services", InitSDK);
        Enter();
    }

    private static async Task Step(string name, Func<Task> step)
    {
        Logger.Log($"=========LOADING : {name}");
        try
        {
            await step();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Logger.LogError(name, error);
        }
    }

    private async Task LoadSound()
    {
        if (SoundController.Instance is not { } sound)
            return;

        Task loading = sound.LoadResource(static progress => LoadingScreen.Instance?.SetProgress(progress));
        if (await Until(() => loading.IsCompleted, Timeout))
            await loading;
        sound.SoundData?.PlayMenuTheme();
    }

    /// <summary>
    /// Lets a guest link an account or play as a guest. Without an answer the game continues, and accepts a late
    /// login.
    /// </summary>
    private async Task HandleLogin()
    {
        SignInPanel panel = PanelManager.Open<SignInPanel>();
        panel.SetText(LocalizeText.GetLocalize(LocalizeKey.AccountKey._SigningIn));
        LoadingScreen.Instance?.Hide();

        Task signIn = accounts.SignInAsGuest();
        accounts.Run(signIn);
        if (!signIn.IsCompleted)
            await Until(() => signIn.IsCompleted, Timeout);

        panel.Greet(accounts.User);
        if (accounts.User is { IsAnonymous: true })
        {
            panel.ShowBtn();
            await Until(() => !panel.IsOpen);
            await Wait(SecondsAfterChoice);
            return;
        }

        if (accounts.User == null)
            Logger.LogWarning("[Account] the sign-in gave no user, the player begins as an offline guest.");
        await Wait(SecondsOfWelcome);
        panel.Close();
    }

    /// <summary>Does not wait for a slow cloud, but for a player who has to choose between two saves.</summary>
    private async Task ReconcileCloudSave()
    {
        Task run = cloud.ValidateAndSave();
        cloud.Run(run);
        while (!run.IsCompleted && await Until(() => run.IsCompleted || cloud.IsAsking, Timeout))
            await Until(() => !cloud.IsAsking);

        // Otherwise the next scene would hide why his choice did not succeed.
        await Until(static () => PanelManager.Instance?.Top is not UIMessagePanel { IsOpen: true });
    }

    private Task InitSDK()
    {
        player.InitializePlayerData();
        services.StartServices();
        player.ReInitPlayData();
        if (saves.Lost.Count > 0)
            memories.Remember(new SaveLostMemory());
        return Task.CompletedTask;
    }

    /// <summary>New players start in the tutorial battle. Those with experience have played since before it existed.</summary>
    private void Enter()
    {
        if (tutorial.IsOn && !saves.General.IsGameTutFinished && saves.User.Experience == 0)
            levels.StartLevel(GameMode.Tutorial, TutorialGameController.DungeonId);
        else
            levels.LoadMenuScene();
    }
}
