using Game.Core;
using Game.UI;

namespace Game.Meta;

/// <summary>Pays and shows today's reward of the premium track.</summary>
public sealed class NotifyQueueCheckPremiumReward(BattlePassService pass) : NotifyQueueCheckOffer("CheckPremiumReward", rest: 0)
{
    protected override Panel? Open()
    {
        if (pass.ClaimPremiumDaily() is not { } loot)
            return null;

        UIRewardPanel panel = PanelManager.ShowRewards(loot, isLoot: false);
        panel.SetTitle(LocalizeText.GetLocalize("Common/Title_BattlePass_DailyReward"));
        return panel;
    }
}
