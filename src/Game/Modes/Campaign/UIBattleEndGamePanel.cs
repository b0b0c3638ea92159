using Game.Battle;
using Game.Core;
using Game.Online;
using Game.UI;

namespace Game.Modes;

/// <summary>The result of a campaign run.</summary>
public sealed class UIBattleEndGamePanel(RatingPrompt rating) : UIBaseEndGamePanel
{
    /// <summary>Delays the prompt, so that the player first sees the victory and the loot.</summary>
    private const float SecondsBeforeRating = 2;

    protected override string ZoneTxt => LocalizeText.GetLocalize($"Dungeon/Dungeon_{Outcome.Dungeon + 1}");

    public override void Show(BattleOutcome outcome)
    {
        base.Show(outcome);
        if (outcome.Result == EBattleResult.Win)
            Run(FinishEndGame());
    }

    private async Task FinishEndGame()
    {
        await Wait(SecondsBeforeRating);
        await Until(() => PanelManager.Instance?.Top == this && !WaitingPanel.IsShown && Host.Current.Input.IdleSeconds > SecondsBeforeRating);
        if (!LevelStarter.Instance.IsBusy)
            rating.Offer();
    }
}
