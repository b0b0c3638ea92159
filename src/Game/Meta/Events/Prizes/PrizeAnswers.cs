using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>What the player sees after pressing a reward.</summary>
internal static class PrizeAnswers
{
    public const string AlreadyClaimed = "Notice/Notice.BattlePass.YouClaimed";

    /// <summary>Shows what a claim has credited, or says why it was refused.</summary>
    public static void Show(List<LootParams>? loot, string refusal)
    {
        if (loot == null)
            PanelManager.ShowNotice(refusal, translate: true, ENotice.OnlyYes);
        else if (loot.Count > 0)
            PanelManager.ShowRewards(loot, isLoot: false);
    }
}
