using Game.UI;

namespace Game.Battle;

/// <summary>Opens the list of the run's cards.</summary>
public sealed class UIButtonShowActivatedBuff : UIBaseButton
{
    public UIButtonShowActivatedBuff() => (Key, Look, Height) = ("Pause/Cards", ButtonLook.Violet, 80);

    protected override void Action() => PanelManager.Open<UIActivatedBuffsPanel>();
}
