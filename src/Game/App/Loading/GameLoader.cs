using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Home;
using Game.Online;
using Game.UI;

namespace Game.App;

/// <summary>
/// Gets the game ready behind the loading screen and leads into the first scene. Whatever fails or does not come in time
/// costs the player that one thing, not the game.
/// </summary>
internal sealed class GameLoader(
    Architecture services, DatasaveManager saves, PlayerContext player, LevelStarter levels,
    ShortTermMemoryService memories, Authentication accounts, RemoteConfigHandler config, IAnalyticsStore analytics) : Component
{
    /// <summary>Nobody outside is waited for any longer.</summary>
    private const float Patience = 3;

    public override TimeKind Time => TimeKind.Real;

    protected override void OnStarted() => Run(Load());

    private async Task Load()
    {
        LoadingScreen.Instance?.Show();
        await Step("load sound data", LoadSound);
        await Until(() => accounts.IsReady && config.IsReady, Patience);
        await Step("check version", () => Host.Current.Create<VersionCheck>().CheckNewVersionGame(this));
        await Step("sign in", SignIn);
        await Step("start services", StartServices);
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
            Logger.Error(name, error);
        }
    }

    private async Task LoadSound()
    {
        if (SoundController.Instance is not { } sound)
            return;

        Task loading = sound.LoadResource(static progress => LoadingScreen.Instance?.SetProgress(progress));
        if (await Until(() => loading.IsCompleted, Patience))
            await loading;
        sound.SoundData?.PlayMenuTheme();
    }

    /// <summary>Everybody who does not come back is a guest. Without an answer he plays all the same, and is signed in when it comes.</summary>
    private async Task SignIn()
    {
        if (!accounts.IsReady)
        {
            Logger.Warn("[Account] the account service does not answer, the player is an offline guest.");
            return;
        }

        Task signIn = TakeUser();
        accounts.Run(signIn);
        if (!await Until(() => signIn.IsCompleted, Patience))
            Logger.Warn("[Account] the sign-in takes too long, the player begins as an offline guest.");
    }

    private async Task TakeUser()
    {
        if (await accounts.SignInAsGuest() is not { Id.Length: > 0 } user)
            return;

        if (saves.User.Id != user.Id)
            saves.User.SetId(user.Id);
        analytics.SetUserId(user.Id);
    }

    private Task StartServices()
    {
        player.Initialize();
        services.StartServices();
        if (saves.Lost.Count > 0)
            memories.Remember(new SaveLostMemory());
        return Task.CompletedTask;
    }

    /// <summary>Who is new learns to play first, as soon as there is a battle for it.</summary>
    private void Enter()
    {
        if (!saves.General.IsGameTutFinished && levels.CanStart(GameMode.Tutorial))
            levels.StartLevel(GameMode.Tutorial, -1);
        else
            levels.LoadMenuScene();
    }
}
