/*
 * Asks the battle's own quit question and leaves only once the player confirms.
 */
using Game.UI;

namespace Game.Battle;

/// <summary>Abandons the run after a confirmation.</summary>
public sealed class UIButtonMainGameToHome : UIBaseButton
{
    public UIButtonMainGameToHome() => (Key, Look) = ("Pause/Quit", ButtonLook.Danger);

    protected override void Action()
    {
        if (GameController.Instance is not { } battle)
            return;

        UINoticePanel question = PanelManager.ShowNotice(battle.QuitQuestion, translate: true);
        question.SetDefaultAnswer(isYes: false);
        // Looks the battle up again, since it may be gone by the time of the answer.
        question.SetConfirmCallback(static () => GameController.Instance?.Leave());
    }
}
