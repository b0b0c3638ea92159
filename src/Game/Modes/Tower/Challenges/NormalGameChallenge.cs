using Game.Battle;

namespace Game.Modes;

/// <summary>A floor without a rule.</summary>
public sealed class NormalGameChallenge(BaseGameplayController gameController) : BaseGameChallenge(gameController)
{
    public override EChallenge Challenge => EChallenge.Normal;
}
