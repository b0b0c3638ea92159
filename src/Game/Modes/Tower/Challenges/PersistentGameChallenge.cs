/*
 * Listens for SetupStatEnemy between enter and exit, and strengthens each enemy that is set up in
 * that time. Strengthen reads Data, so the data must be set before the first enemy is.
 */
using Game.Battle;
using Game.Data;

namespace Game.Modes;

/// <summary>Every enemy, summons included, hits harder and has more health. A value of 1 doubles the stat.</summary>
public sealed class PersistentGameChallenge(BaseGameplayController gameController) : SpecialGameChallenge(gameController)
{
    private const int UsualValue = 2;

    public override EChallenge Challenge => EChallenge.Persistent;

    public override void EnterChallenge() => Messenger.AddListener(EventKey.SetupStatEnemy, Strengthen);

    public override void ExitChallenge() => Messenger.RemoveListener(EventKey.SetupStatEnemy, Strengthen);

    private void Strengthen(ActorBase enemy, IStatGroup stats)
    {
        // "Persistent;1" doubles the damage, while the missing second number falls back to 2 and
        // triples the health.
        stats.AddModifier(StatKey.Dmg, new StatModifier(EStatMod.PercentMul, Data!.Number(0) ?? UsualValue), this);
        stats.AddModifier(StatKey.Hp, new StatModifier(EStatMod.PercentMul, Data.Number(1) ?? UsualValue), this);
        stats.CalculateStats();
        enemy.GetMidTransform().Add(new SceneObject("Aura") { Components = [new PersistentAura(enemy)] });
    }
}
