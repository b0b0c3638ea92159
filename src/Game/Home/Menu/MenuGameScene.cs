using Game.Battle;
using Game.Core;
using Game.UI;

namespace Game.Home;

/// <summary>Leads the player through everything that happens when he comes home.</summary>
public sealed class MenuGameScene : MonoSingleton<MenuGameScene>
{
    public override TimeKind Time => TimeKind.Real;

    public static void Build(SceneObject root)
    {
        root.Add(new HomeStage());
        root.Add(PanelManager.CreateCanvas());
        root.Add(new SceneObject("Menu") { Components = [new MenuGameScene()] });
    }

    protected override void OnStarted()
    {
        PanelManager.Open<UIMainMenuPanel>();
    }
}
