using Game.UI;

namespace Game.Battle;

/// <summary>Opens the short settings, without account and language.</summary>
public sealed class UIButtonCollapseSettings : UIBaseButton
{
    public UIButtonCollapseSettings() => (Key, Look) = ("Common/Settings", ButtonLook.Violet);

    protected override void Action()
    {
        Logger.Log("Show Settings Game");
        GameUIPanel.ShowSettings();
    }
}
