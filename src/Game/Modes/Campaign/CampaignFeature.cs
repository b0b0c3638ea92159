using Game.Data;

namespace Game.Modes;

/// <summary>The campaign: the mode behind the play button.</summary>
public sealed class CampaignFeature : Feature
{
    public override void AddTemplates(Templates templates) => BattleGameController.Register(templates);
}
