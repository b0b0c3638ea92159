using Game.Battle;
using Game.UI;

namespace Game.Modes;

/// <summary>The floor is lost when the time runs out before the hero has entered the portal. The clock is paused while the hero is dead.</summary>
public sealed class TimeGameChallenge(BaseGameplayController gameController) : SpecialGameChallenge(gameController)
{
    private const int UsualSeconds = 30;
    private const float SecondsAtZero = 2;

    private UITowerBattleTimeChallengeTimerPanel? panelTimer;
    private float timeChallenge;
    private bool isInPortal;

    public override EChallenge Challenge => EChallenge.Time;

    public override void SetChallengeData(ChallengeData data)
    {
        base.SetChallengeData(data);
        timeChallenge = data.Number(0) ?? UsualSeconds;
    }

    public override void EnterChallenge()
    {
        isInPortal = false;
        Messenger.AddListener(EventKey.TriggerPortal, StopClock);
        panelTimer = PanelManager.Create<UITowerBattleTimeChallengeTimerPanel>();
        panelTimer.Show(timeChallenge);
    }

    public override void UpdateChallenge()
    {
        if (!IsStarted || isInPortal || GameController.IsFinished || Player is not { IsDead: false })
            return;

        if (timeChallenge < 0)
        {
            RunOut();
            return;
        }

        timeChallenge -= GameTime.Delta;
        panelTimer?.SetText(timeChallenge);
    }

    public override void ExitChallenge()
    {
        Messenger.RemoveListener(EventKey.TriggerPortal, StopClock);
        panelTimer?.Close();
        panelTimer = null;
    }

    private void StopClock() => isInPortal = true;

    /// <summary>The reference to the panel is cleared first, so that it stays open when the defeat exits the challenge.</summary>
    private void RunOut()
    {
        panelTimer?.ShowTimeUp(SecondsAtZero);
        panelTimer = null;
        GameController.Run(GameController.Lose());
    }
}
