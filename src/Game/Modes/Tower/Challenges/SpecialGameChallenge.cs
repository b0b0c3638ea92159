using Game.Battle;
using Game.UI;

namespace Game.Modes;

/// <summary>A challenge whose rule a banner explains when the battle starts.</summary>
public abstract class SpecialGameChallenge(BaseGameplayController gameController) : BaseGameChallenge(gameController)
{
    public override Task StartBattle()
    {
        PanelManager.Create<UITowerBattleChallengeStage>().Show(Data!, GameController.Stage + 1);
        return base.StartBattle();
    }
}
