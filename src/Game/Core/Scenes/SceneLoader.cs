namespace Game.Core;

/// <summary>
/// One change of the scene. Making it begins to load; the old scene goes on until the owner calls
/// <see cref="ActiveScene"/>. It runs on real time, so that a paused battle holds up nothing.
/// </summary>
public sealed class SceneLoader : Owner
{
    private const int Tries = 3;
    private const float SecondsBetweenTries = 0.5f;
    private const float SecondsUntilHidden = 0.4f;
    private const float SecondsUntilPresented = 0.5f;

    /// <summary>The share of the progress that loading takes; the rest belongs to the last phase.</summary>
    private const float LoadingShare = 0.8f;

    private readonly float delayTime = 1.5f;
    private SceneLoad? scene;

    public SceneLoader(string sceneId)
    {
        SceneId = sceneId;
        Run(LoadScene());
        Delay(SecondsUntilHidden, () => Tell(onLastSceneHidden));
    }

    /// <summary>How far it is, from 0 to 1.</summary>
    public event Action<SceneLoader, float>? onSceneLoading;

    /// <summary>The loading screen covers the old scene: whatever lived in it can go.</summary>
    public event Action<SceneLoader>? onLastSceneHidden;

    /// <summary>It can be shown now.</summary>
    public event Action<SceneLoader>? onSceneLoaded;

    /// <summary>It is on the screen.</summary>
    public event Action<SceneLoader>? onScenePresented;

    /// <summary>It could not be loaded, however often it was tried. The old scene is still there.</summary>
    public event Action<SceneLoader>? onSceneFailed;

    public override TimeKind Time => TimeKind.Real;

    public string SceneId { get; }

    /// <summary>From a successful load until the scene was presented.</summary>
    public bool isSceneLoaded { get; private set; }

    /// <summary>Fills the bar, then shows the scene in place of the old one.</summary>
    public async Task ActiveScene()
    {
        Logger.Log("Active Scene");
        await Until(() => isSceneLoaded);

        for (double start = RealTime.Now; RealTime.Now - start < delayTime;)
        {
            Tell((float)(RealTime.Now - start) / delayTime * (1 - LoadingShare) + LoadingShare);
            await NextFrame();
        }

        GameTime.TIME_SCALE = 1;
        scene!.Activate();
        await Until(() => scene.IsActive);
        await Wait(SecondsUntilPresented);
        Tell(onScenePresented);
        End();
    }

    private async Task LoadScene()
    {
        // Gives the caller time to subscribe.
        await NextFrame();

        for (int attempt = 1; ; attempt++)
        {
            Logger.Log($"LOAD SCENE: {SceneId}");
            scene = Scenes.Load(SceneId);

            while (!scene.IsLoaded)
            {
                Tell(scene.Progress * LoadingShare);
                await NextFrame();
            }

            Logger.Log($"ON SCENE LOADED : {(scene.HasFailed ? "Failed" : "Succeeded")}");
            if (!scene.HasFailed)
                break;

            if (attempt == Tries)
            {
                Tell(onSceneFailed);
                End();
                return;
            }

            await Wait(SecondsBetweenTries * attempt);
        }

        Tell(onSceneLoaded);
        isSceneLoaded = true;
    }

    private void Tell(float progress)
    {
        foreach (Action<SceneLoader, float> listener in Delegate.EnumerateInvocationList(onSceneLoading))
            Guard(() => listener(this, progress));
    }

    private void Tell(Action<SceneLoader>? told)
    {
        foreach (Action<SceneLoader> listener in Delegate.EnumerateInvocationList(told))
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
