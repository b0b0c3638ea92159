using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Puts a status on whom its bullet hits.</summary>
public abstract class ImpactStatusHandler : Component
{
    public abstract void Apply(ActorBase caster, ActorBase target, ImpactHandler handler);
}

/// <summary>Lightning that jumps to those around, each time weaker.</summary>
public sealed class ElectricImpactStatusHandler : ImpactStatusHandler
{
    private const float Seconds = 0.05f;

    /// <summary>How far it jumps.</summary>
    public ValueConfigSearch Range { get; init; } = new("", 3);

    /// <summary>The share of the caster's damage for each of them: "1;0.7;0.4" or "1,0.7,0.4".</summary>
    public ValueConfigSearch Damage { get; init; } = new("", "1;0.7;0.4");

    private Sensor Sensor => field ??= Get<Sensor>();

    private List<float> Shares => field ??= GeneralClassTryGetValue.TryGetArray(Damage.StringValue.Replace(',', ';'));

    public override void Apply(ActorBase caster, ActorBase target, ImpactHandler handler)
    {
        Sensor.DetectRange = Range.FloatValue;
        Vector2 from = Position;
        int next = 0;
        foreach (ITarget found in Sensor.SearchAll(caster, Position))
        {
            if (next == Shares.Count)
                return;
            if (found is not ActorBase actor || actor.StatusEngine.AddStatus(caster, EStatus.Shock, this) is not { } shock)
                continue;

            shock.SetDuration(Seconds);
            shock.SetCooldown(Seconds);
            shock.SetDmgMul(Shares[next++]);
            GameObjectSpawner.Get<LightningBolt>(LightningBolt.Address).Strike(from, actor.GetMidPos());
            from = actor.GetMidPos();
        }
    }
}

/// <summary>Slows whom it hits.</summary>
public abstract class SlowImpactStatusHandler(EStatus status) : ImpactStatusHandler
{
    private AttributeStatModifier[]? modifiers;

    public ValueConfigSearch StatusDuration { get; init; } = new();

    /// <summary>The change of its speed: -0.3 takes away a third.</summary>
    public ValueConfigSearch SlowRate { get; init; } = new();

    public override void Apply(ActorBase caster, ActorBase target, ImpactHandler handler)
    {
        if (target.StatusEngine.AddStatus(caster, status, this) is not StatStatus slow)
            return;

        slow.SetDuration(StatusDuration.FloatValue);
        slow.AddFreezeStat(modifiers ??= [new AttributeStatModifier(StatKey.SpeedMove, new StatModifier(EStatMod.PercentAdd, SlowRate.FloatValue))]);
    }
}

public sealed class FreezeImpactStatusHandler() : SlowImpactStatusHandler(EStatus.Freeze);

public sealed class SeduceImpactStatusHandler() : SlowImpactStatusHandler(EStatus.Seduce);

/// <summary>Throws enemies back; bosses stand.</summary>
public sealed class KnockbackImpactStatusHandler : ImpactStatusHandler
{
    private const float Seconds = 0.7f;

    public ValueConfigSearch Power { get; init; } = new();

    /// <summary>Added to the way from the caster to the target.</summary>
    public Vector2 Direction { get; init; }

    public Vector2 DirectionMultiplier { get; init; } = Vector2.One;

    public override void Apply(ActorBase caster, ActorBase target, ImpactHandler handler)
    {
        if (target.GetCharacterType() != ECharacterType.Enemy
            || target.StatusEngine.AddStatus(caster, EStatus.KnockBack, this) is not KnockBackStatus push)
            return;

        Vector2 way = (target.GetMidPos() - caster.GetMidPos()).Unit();
        push.AddForce((way + Direction) * Power.FloatValue * DirectionMultiplier);
        push.SetDuration(Seconds);
    }
}
