using Game.Core;
using Game.UI;

namespace Game.App;

/// <summary>Restarts the game from within, for example after an account change, and shows the progress.</summary>
internal sealed class Downloader : Component
{
    public override TimeKind Time => TimeKind.Real;

    protected override void OnStarted()
    {
        SceneLoader sceneLoader = new(SceneKey.LOADING);
        sceneLoader.onSceneLoading += static (_, progress) => LoadingScreen.Instance?.SetProgress(progress);
        sceneLoader.onSceneLoaded += static loader => loader.Run(loader.ActiveScene());
    }
}
