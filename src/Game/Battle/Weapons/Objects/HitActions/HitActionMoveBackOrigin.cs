using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Sends its object back to its caster at another speed, and returns it to the pool on arrival.</summary>
public sealed class HitActionMoveBackOrigin : HitActionReflectBackToOrigin
{
    private const float Tracking = 0.2f;
    private const float CatchDistance = 1;

    /// <summary>The factor of its speed on the way back.</summary>
    public required ValueConfigSearch BackSpeedMul { get; init; }

    private StatModifier Modifier => field ??= new StatModifier(EStatMod.FlatMul, BackSpeedMul.FloatValue);

    protected override void OnHit(Collider collider, ActorBase caster)
    {
        base.OnHit(collider, caster);
        Base.Movement.TrackTarget(Tracking, caster.GetMidTransform());
        if (Base.Movement.Speed is { } speed && !speed.AttributeModifiers.Contains(Modifier))
            speed.AddModifier(Modifier);
    }

    protected override void OnUpdate(float delta)
    {
        if (IsBacking && Base.Caster is { } caster && Vector2.Distance(Position, caster.GetMidPos()) < CatchDistance)
            PoolManager.Despawn(Object);
    }
}
