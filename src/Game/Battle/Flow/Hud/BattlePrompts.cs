using Game.Data;
using Game.UI;

namespace Game.Battle;

/// <summary>Panels of a battle that a flow opens and waits for. The wait ends with its owner.</summary>
public static class BattlePrompts
{
    extension(Owner owner)
    {
        /// <summary>Completes when the player has picked a card, the hero has it and the choice is gone.</summary>
        public Task ChooseCard(EPickBuffType type) =>
            owner.UntilGone(type == EPickBuffType.Angel ? PanelManager.Open<UIBuffChoiceAngelWhisper>() : PanelManager.Open<UIBuffChoicePanel>());

        /// <summary>Completes when the player has dismissed the panel.</summary>
        public Task ShowBossClear() => owner.UntilGone(PanelManager.Open<BossClearPanel>(static panel => panel.SetUp()));

        private async Task UntilGone(Panel panel) => await owner.Until(() => panel.IsGone);
    }
}
