using Game.Data;

namespace Game.Battle;

/// <summary>Slows the actor that its object hits for a while. An actor that is slowed already is not slowed further.</summary>
public sealed class HitActionSlow : BaseHitTriggerAction
{
    /// <summary>The share of the speed that is taken.</summary>
    public ValueConfigSearch SlowRate { get; init; } = new("[{0}]SlowRate");

    public ValueConfigSearch SlowTime { get; init; } = new("[{0}]SlowTime");

    protected override void OnHit(Collider collider, ActorBase caster)
    {
        if (collider.Object.FindAbove<ActorBase>() is not { } actor || actor.StatusEngine.HasStatus<FreezeStatus>()
            || actor.StatusEngine.AddStatus(caster, EStatus.Freeze, this) is not StatStatus chill)
            return;

        chill.SetDuration(SlowTime.Clone().For(caster));
        chill.AddFreezeStat([new AttributeStatModifier(StatKey.SpeedMove, new StatModifier(EStatMod.PercentMul, -SlowRate.Clone().For(caster)))]);
    }
}
