using Game.UI;

namespace Game.Meta;

/// <summary>Announces a new level at home. Only the latest level waits, and none of a season that is over.</summary>
public sealed class NotifyQueueBattlePassLevelUp(BattlePassService pass, int level) : NotifyQueueCheckOffer("BattlePass_Level", rest: 0)
{
    public override bool IsShowOnly { get; set; } = true;

    protected override Panel? Open() => pass.Level < level ? null : PanelManager.Open<UIBattlePassLevelUpPanel>(panel => panel.Show(level));
}
