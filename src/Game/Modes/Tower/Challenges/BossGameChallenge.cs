using Game.Battle;

namespace Game.Modes;

/// <summary>A boss floor. The boss comes from the waves of the floor's room, so the kind changes only backdrop and screens.</summary>
public sealed class BossGameChallenge(BaseGameplayController gameController) : BaseGameChallenge(gameController)
{
    public override EChallenge Challenge => EChallenge.Boss;
}
