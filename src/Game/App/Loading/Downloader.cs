using Game.Core;
using Game.UI;

namespace Game.App;

/// <summary>Leads from within the game back to its start, as after a change of the account, and tells how far that is.</summary>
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
