using Game.Data;
using Game.UI;

namespace Game.Battle;

/// <summary>Panels of a battle that a flow opens and waits for. The wait ends with its owner.</summary>
public static class BattlePrompts
{
    extension(Owner owner)
    {
        /// <summary>
        /// Returns the picked card in the frame in which the hero gets it, so that what follows is saved together with it.
        /// Null when there was none to pick.
        /// </summary>
        public async Task<EBuff?> ChooseCard(EPickBuffType type)
        {
            UIBuffChoicePanel choice = type == EPickBuffType.Angel ? PanelManager.Open<UIBuffChoiceAngelWhisper>() : PanelManager.Open<UIBuffChoicePanel>();
            await owner.Until(() => choice.Picked != null || choice.IsGone);
            if (choice.Picked is { } card)
                GameController.Instance?.KeepCard(card);
            return choice.Picked;
        }

        /// <summary>Completes when the last choice has left the screen.</summary>
        public async Task UntilCardsAreGone() =>
            await owner.Until(static () => PanelManager.Instance?.Panels.OfType<UIBuffChoicePanel>().All(static choice => choice.IsGone) != false);

        /// <summary>Completes when the player has dismissed the panel.</summary>
        public Task ShowBossClear() => owner.UntilGone(PanelManager.Open<BossClearPanel>(static panel => panel.SetUp()));

        private async Task UntilGone(Panel panel) => await owner.Until(() => panel.IsGone);
    }
}
