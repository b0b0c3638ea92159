using Game.Battle;

namespace Game.Modes;

/// <summary>The hero has one hit point. Healing and revival do not raise it; effects that block a hit still work.</summary>
public sealed class OneHealthGameChallenge(BaseGameplayController gameController) : SpecialGameChallenge(gameController)
{
    private HealthHandler? health;
    private float lastHealth;

    public override EChallenge Challenge => EChallenge.OneHealth;

    public override void EnterChallenge()
    {
        health = Player!.HealthHandler!;
        lastHealth = health.GetHealth();
        health.Ceiling = 1;
        health.SetHealth(1);
    }

    public override void ExitChallenge()
    {
        health?.Ceiling = float.PositiveInfinity;
        health?.SetHealth(lastHealth);
        health = null;
    }
}
