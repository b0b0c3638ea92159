using Game.Data;

namespace Game.Battle;

/// <summary>Heals for every kill.</summary>
public class LifeStealBuff : AbstractBuff
{
    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.Hp];

    protected override void OnEnabled() => Listen(EventKey.KilledBy, Steal);

    private void Steal(ActorBase? attacker, ActorBase defender)
    {
        if (!IsOwner(attacker) || IsOwner(defender) || Caster.HealthHandler is not { } health)
            return;

        float amount = health.GetMaxHP() * (GetValue(StatKey.Hp) + Caster.GetStatValue(StatKey.LifestealMul));
        Logger.Log($"[Buff] Life steal added after caster: {amount}");
        Caster.Heal((int)amount, quickEffect: true);
        Find<StolenLife>()?.Launch(defender.GetMidPos());
    }
}
