using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Battle;

public abstract partial class BaseGameplayController
{
    private const float SecondsBeforeDefeat = 1.5f;

    private readonly ValueConfigSearch reviveFromPercent = new("[Revive]AllowStages", 10);

    /// <summary>The analytics data of the current stage.</summary>
    public BattleSession BattleSession { get; private set; } = new();

    public override void KeepCard(EBuff card)
    {
        Session.AngelPicks.Add(card);
        Session.Save();
    }

    public override void RerollBuff(string reroll) => BattleSession.Reroll = reroll;

    /// <summary>A run has one revive, which is not available in the first stages.</summary>
    public override bool OfferRevive(Action<bool> choose)
    {
        if (IsFinished || Session.IsRevived || Session.CurrentStage * 100 < reviveFromPercent.IntValue * StageList.Stages.Count)
            return false;

        PanelManager.Create<UIRevivePanel>().Show(isAccepted =>
        {
            if (isAccepted)
            {
                Session.IsRevived = true;
                Session.Save();
            }

            choose(isAccepted);
        });
        return true;
    }

    public override async Task Lose()
    {
        if (IsFinished)
            return;

        await base.Lose();
        TrackEndGame(EStageEnd.Lost);
        StageOwner.Destroy();
        await OnGameEnded();
        hud?.Hide();

        await Wait(SecondsBeforeDefeat);
        Logger.Log("SHOW UI END GAME");
        SoundController.Instance?.StopMusic();
        EndGame(EBattleResult.Lose);
    }

    public override void ClearSession()
    {
        TrackEndGame(EStageEnd.Quit);
        StopBattle();
        Session.Clear();
    }

    /// <summary>Ends the run and shows its result. The last stage calls it in the frame that grants the rewards.</summary>
    protected abstract void EndGame(EBattleResult result);

    /// <summary>Stops all actors and the spawning of enemies.</summary>
    protected virtual Task OnGameEnded()
    {
        SpawnHandler.Stop();
        SlowMotion.Reset();
        Player.IsSilent = true;
        Silence(Player);
        if (drone != null)
            Silence(drone);
        return Task.CompletedTask;
    }

    protected virtual void TrackEndGame(EStageEnd end) => BattleAnalytics.TrackEnd(this, end);

    private void Silence(Character actor)
    {
        Undo(actor.Locks.Activity.Hold().Dispose);
        Undo(actor.Locks.Gun.Hold().Dispose);
    }

    private async Task Win()
    {
        await OnGameEnded();
        SoundController.Instance?.StopMusic();
        EndGame(EBattleResult.Win);
    }

    /// <summary>The scene stays alive behind the loading screen for a moment. Nothing may be won, lost or saved meanwhile.</summary>
    private void StopBattle()
    {
        IsFinished = true;
        SlowMotion.Reset();
        StageOwner.Destroy();
        StartFeedback.Stop();
        SpawnHandler.Stop();
        EndFlows();
    }

    /// <summary>Once a stage or the battle has ended, closing the game is no further end of it.</summary>
    private void TrackApplicationQuit()
    {
        if (stages != null && !IsFinished)
            TrackEndGame(EStageEnd.ApplicationQuit);
    }
}
