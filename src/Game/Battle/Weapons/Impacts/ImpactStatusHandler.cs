using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>The base of components that apply a status to the actors their bullet hits.</summary>
public abstract class ImpactStatusHandler : Component
{
    public abstract void Apply(ActorBase caster, ActorBase target, ImpactHandler handler);
}

/// <summary>Shocks the actors around the point of impact one after another, each with less damage.</summary>
public sealed class ElectricImpactStatusHandler : ImpactStatusHandler
{
    private const float Seconds = 0.05f;

    /// <summary>The radius around the point of impact.</summary>
    public ValueConfigSearch Range { get; init; } = new("", 3);

    /// <summary>The share of the caster's damage for each actor in turn: "1;0.7;0.4" or "1,0.7,0.4".</summary>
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

/// <summary>Slows the actors that its bullet hits.</summary>
public abstract class SlowImpactStatusHandler(EStatus status) : ImpactStatusHandler
{
    private AttributeStatModifier[]? modifiers;

    public ValueConfigSearch StatusDuration { get; init; } = new();

    /// <summary>The relative change of their speed: -0.3 makes them 30 % slower.</summary>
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

/// <summary>Knocks enemies back; bosses are not affected.</summary>
public sealed class KnockbackImpactStatusHandler : ImpactStatusHandler
{
    private const float Seconds = 0.7f;

    public ValueConfigSearch Power { get; init; } = new();

    /// <summary>Added to the unit vector from the caster to the target.</summary>
    public Vector2 Direction { get; init; }

    public Vector2 DirectionMultiplier { get; init; } = Vector2.One;

    public override void Apply(ActorBase caster, ActorBase target, ImpactHandler handler)
    {
        if (target.GetCharacterType() != ECharacterType.Enemy
            || target.StatusEngine.AddStatus(caster, EStatus.KnockBack, this) is not KnockBackStatus push)
            return;

        Vector2 direction = (target.GetMidPos() - caster.GetMidPos()).Unit();
        push.AddForce((direction + Direction) * Power.FloatValue * DirectionMultiplier);
        push.SetDuration(Seconds);
    }
}
