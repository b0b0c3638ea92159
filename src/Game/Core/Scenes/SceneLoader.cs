namespace Game.Core;

/// <summary>
/// Loads one scene. Loading starts in the constructor; the old scene stays active until the owner calls
/// <see cref="ActiveScene"/>. Runs on real time, so a paused battle does not delay it.
/// </summary>
public sealed class SceneLoader : Owner
{
    private const int Tries = 3;
    private const float SecondsBetweenTries = 0.5f;
    private const float SecondsUntilHidden = 0.4f;
    private const float SecondsUntilPresented = 0.5f;

    /// <summary>The share of the progress bar for loading. The rest is filled by <see cref="ActiveScene"/>.</summary>
    private const float LoadingShare = 0.8f;

    private readonly float delayTime = 1.5f;
    private SceneLoad? scene;

    public SceneLoader(string sceneId)
    {
        SceneId = sceneId;
        Run(LoadScene());
        Delay(SecondsUntilHidden, () => Raise(onLastSceneHidden));
    }

    /// <summary>Reports the progress, from 0 to 1.</summary>
    public event Action<SceneLoader, float>? onSceneLoading;

    /// <summary>Raised when the loading screen covers the old scene, which may then be cleaned up.</summary>
    public event Action<SceneLoader>? onLastSceneHidden;

    /// <summary>Raised when the new scene is ready to be shown.</summary>
    public event Action<SceneLoader>? onSceneLoaded;

    /// <summary>Raised when the new scene is visible.</summary>
    public event Action<SceneLoader>? onScenePresented;

    /// <summary>Raised when all attempts to load have failed. The old scene is still active.</summary>
    public event Action<SceneLoader>? onSceneFailed;

    public override TimeKind Time => TimeKind.Real;

    public string SceneId { get; }

    /// <summary>True from the end of loading until the scene is visible.</summary>
    public bool isSceneLoaded { get; private set; }

    /// <summary>Fills the progress bar, then replaces the old scene with the new one.</summary>
    public async Task ActiveScene()
    {
        Logger.Log("Active Scene");
        await Until(() => isSceneLoaded);

        for (double start = RealTime.Now; RealTime.Now - start < delayTime;)
        {
            Raise((float)(RealTime.Now - start) / delayTime * (1 - LoadingShare) + LoadingShare);
            await NextFrame();
        }

        GameTime.TIME_SCALE = 1;
        scene!.Activate();
        await Until(() => scene.WasShown);
        await Wait(SecondsUntilPresented);
        Raise(onScenePresented);
        End();
    }

    private async Task LoadScene()
    {
        // Lets the caller subscribe first.
        await NextFrame();

        for (int attempt = 1; ; attempt++)
        {
            Logger.Log($"LOAD SCENE: {SceneId}");
            scene = Scenes.Load(SceneId);

            while (!scene.IsLoaded)
            {
                Raise(scene.Progress * LoadingShare);
                await NextFrame();
            }

            Logger.Log($"ON SCENE LOADED : {(scene.HasFailed ? "Failed" : "Succeeded")}");
            if (!scene.HasFailed)
                break;

            if (attempt == Tries)
            {
                Raise(onSceneFailed);
                End();
                return;
            }

            await Wait(SecondsBetweenTries * attempt);
        }

        Raise(onSceneLoaded);
        isSceneLoaded = true;
    }

    private void Raise(float progress)
    {
        foreach (Action<SceneLoader, float> listener in Delegate.EnumerateInvocationList(onSceneLoading))
            Guard(() => listener(this, progress));
    }

    private void Raise(Action<SceneLoader>? handler)
    {
        foreach (Action<SceneLoader> listener in Delegate.EnumerateInvocationList(handler))
            Guard(() => listener(this));
    }

    private void Guard(Action call) => Host.Current.Log.Guard($"{SceneId}, {nameof(SceneLoader)}", call);

    private void End()
    {
        onSceneLoading = null;
        onLastSceneHidden = onSceneLoaded = onScenePresented = onSceneFailed = null;
        isSceneLoaded = false;
    }
}
