/*
 * Deals repeated damage for as long as the status lasts. The engine's ticks reach OnTick, which
 * adds up time and hits the target whenever the sum passes the cooldown. Init resets only the
 * timer, so the caller must set multiplier and cooldown after each AddStatus, or a reused copy
 * keeps its old ones.
 */
using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Deals damage in intervals: poison, fire, wounds, shocks.</summary>
public abstract class DamageStatus(EDamage damage) : BaseStatus, IDamageDealer
{
    private float timeHandler;
    private float dmgMul;
    private float cooldown;

    public SceneObject GetTransform() => Target?.GetTransform() ?? Object;

    public Vector2 GetDamagePosition() => Target?.GetDamagePosition() ?? Vector2.Zero;

    public override void SetDmgMul(float dmgMul) => this.dmgMul = dmgMul;

    public override void SetCooldown(float cooldown) => this.cooldown = cooldown;

    public override void Init(ActorBase source, ActorBase target)
    {
        timeHandler = 0;
        base.Init(source, target);
    }

    protected override void OnTick(float deltaTime)
    {
        timeHandler += deltaTime;
        // The sum must exceed the cooldown: at 0.5 with steps of 0.2, the hit comes at 0.6.
        if (timeHandler <= cooldown || Target is not { IsDead: false } target || Source is not { } source)
            return;

        // The surplus is dropped.
        timeHandler = 0;
        target.GetHit(new DamageSource(source, target, source.GetStatValue(StatKey.Dmg) * dmgMul, this)
        {
            DamageType = damage,
            Kind = EDamageSource.Effect,
            PosHit = target.GetMidPos(),
        }, this);
    }
}

public sealed class BleedStatus() : DamageStatus(EDamage.Bleeding);

public sealed class PoisonStatus() : DamageStatus(EDamage.Poison);

public sealed class FlameStatus() : DamageStatus(EDamage.Flame);

public sealed class ShockStatus() : DamageStatus(EDamage.Shock);
