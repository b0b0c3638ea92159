using Game.Data;

namespace Game.Battle;

/// <summary>Each hit in a row on the same target deals more, up to the level's maximum.</summary>
public sealed class FocusFireBuff : AbstractBuff
{
    private StatModifier bonus = new(EStatMod.PercentAdd, 0);

    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.MinValue, StatKey.MaxValue];

    public override float Intensity => bonus.Value / GetValue(StatKey.MaxValue);

    /// <summary>The target of the previous hit.</summary>
    public ActorBase? LastActorDefender { get; private set; }

    protected override void OnEnabled() => Listen(EventKey.BeforeHit, Focus);

    private void Focus(ActorBase? attacker, ActorBase defender, DamageSource hit)
    {
        if (!IsOwner(attacker))
            return;

        float next = defender == LastActorDefender ? MathF.Min(bonus.Value + GetValue(StatKey.MinValue), GetValue(StatKey.MaxValue)) : 0;
        LastActorDefender = defender;

        // A new modifier, because earlier hits still hold the old one.
        if (next != bonus.Value)
            bonus = new StatModifier(EStatMod.PercentAdd, next);

        if (next > 0)
            hit.AddModifier(bonus);
    }
}
