using Game.Battle;
using Game.Core;
using Game.UI;

namespace Game.Home;

/// <summary>Opens and closes a developer panel with a key, once the game has loaded. A battle is paused while the panel is open.</summary>
internal sealed class PanelKey<T>(Key key) : Component where T : Panel
{
    public override TimeKind Time => TimeKind.Real;

    protected override void OnUpdate(float delta)
    {
        if (!Input.WasPressed(key) || PanelManager.Instance is not { } panels || LevelStarter.Instance.IsBusy || Scenes.ActiveName == SceneKey.LOADING)
            return;

        if (panels.GetPanel<T>() is { } open)
        {
            open.Close();
            return;
        }

        T panel = PanelManager.Open<T>();
        if (GameController.Instance != null)
            panel.WhenLeft(Pause.Hold().Dispose);
    }
}
