using Game.UI;

namespace Game.Battle;

/// <summary>Closes the pause panel, which lets the battle go on. Enter presses it.</summary>
public sealed class UIButtonPauseContinue : UIBaseButton
{
    public UIButtonPauseContinue() => (Key, Look, IsDefault) = ("Common/Resume", ButtonLook.Primary, true);

    protected override void Action() => FindAbove<UIPausePanel>()?.Close();
}
