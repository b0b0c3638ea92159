/*
 * Registers factories for the campaign's controller and its two trial points, which
 * BattleGameController later creates by the same address constants.
 */
using Game.Battle;
using Game.Core;
using Game.Data;

namespace Game.Modes;

/// <summary>The campaign, which the home screen's play button starts.</summary>
public sealed class CampaignFeature : Feature
{
    public override void AddTemplates(Templates templates)
    {
        // Each call builds a new controller with its own GameModeData, so two runs share neither.
        templates.Add(
            "GameMode/Normal_GameController",
            static () => BaseGameplayController.Create(new BattleGameController { GameModeData = new GameModeData(GameMode.Normal) }));
        templates.Add(AddressableName.TrialGunPoint, static () => TrialPoint.Create(new TrialGunPoint()));
        templates.Add(HeroTrialPoint.Address, static () => TrialPoint.Create(new HeroTrialPoint()));
    }
}
