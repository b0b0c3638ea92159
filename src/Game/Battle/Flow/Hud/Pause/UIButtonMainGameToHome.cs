using Game.UI;

namespace Game.Battle;

/// <summary>Abandons the run after a confirmation.</summary>
public sealed class UIButtonMainGameToHome : UIBaseButton
{
    public UIButtonMainGameToHome() => (Key, Look) = ("Pause/Quit", ButtonLook.Danger);

    protected override void Action()
    {
        UINoticePanel question = PanelManager.ShowNotice("Notice/You will lose all data if you quit game!", translate: true);
        question.SetDefaultAnswer(isYes: false);
        question.SetConfirmCallback(static () => GameController.Instance?.Leave());
    }
}
