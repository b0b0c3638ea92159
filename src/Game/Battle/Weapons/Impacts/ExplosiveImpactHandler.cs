using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Ends its bullet in an explosion that deals the bullet's full damage to every target in the radius.</summary>
public sealed class ExplosiveImpactHandler : ImpactHandler
{
    private const int MostTargets = 10;

    private readonly List<Collider> colliders = [];
    private Stat? spentFlight;

    public required ValueConfigSearch ExplodeRadius { get; init; }

    /// <summary>Without a collider of these layers in the radius, the bullet flies on.</summary>
    public required int ImpactMask { get; init; }

    public override void Impact(ITarget? target)
    {
        if (target == null || Touch.CanHurt(Base.Caster, target))
            Blast(isForced: false);
    }

    public override void ForceImpact() => Blast(isForced: true);

    private void Blast(bool isForced)
    {
        if (Base.Caster is not { } caster || spentFlight == Base.DmgStat)
            return;
        if (Physics.OverlapCircle(Position, ExplodeRadius.For(caster), colliders, ImpactMask) == 0 && !isForced)
            return;

        spentFlight = Base.DmgStat;
        for (int i = 0, hits = 0; i < colliders.Count && hits < MostTargets; i++)
        {
            if (colliders[i].Object.FindAbove<ITarget>() is not ActorBase actor || !Touch.CanHurt(caster, actor))
                continue;

            hits++;
            actor.GetHit(new DamageSource(caster, actor, Base.DmgStat.Value, Base) { PosHit = Position, Kind = EDamageSource.Effect }, Base);
            ApplyStatus(actor);
        }

        GameObjectSpawner.Get<EffectAbstract>(ImpactEffect).Active(Position);
        Object.SetActive(false);
    }
}
