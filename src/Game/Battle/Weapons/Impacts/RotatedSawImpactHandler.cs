using Game.Core;

namespace Game.Battle;

/// <summary>Lets a thrown saw hit all targets around it repeatedly.</summary>
public sealed class RotatedSawImpactHandler : ImpactHandler
{
    private const int MostAtOnce = 5;

    private readonly List<Collider> colliders = [];

    private RotatedSawBullet Saw => field ??= Get<RotatedSawBullet>();

    /// <summary>The layers of its targets.</summary>
    public int ImpactMask { get; init; } = Layers.EnemyHitBox;

    public float Radius { get; init; } = 1;

    /// <summary>Hits all targets in the radius; the parameter is ignored.</summary>
    public override void Impact(ITarget? target)
    {
        Physics.OverlapCircle(Position, Radius, colliders, ImpactMask);
        for (int i = 0; i < Math.Min(colliders.Count, MostAtOnce); i++)
        {
            if (colliders[i].Object.FindAbove<ITarget>() is not { } found || !Touch.CanHurt(Base.Caster, found))
                continue;

            found.GetHit(new DamageSource(Base.Caster, found as ActorBase, Base.DmgStat.Value, Base) { PosHit = Position }, Base);
            GameObjectSpawner.Get<EffectAbstract>(ImpactEffect).Active(colliders[i].NearestTo(Position));
        }
    }

    /// <summary>The first target or wall in its way stops the saw. A target that runs into the grinding saw is hit at once.</summary>
    public override void OnTriggerBegin(Collider other)
    {
        if (IgnoresContacts || !Touch.Counts(other, out ITarget? target) || (target == null ? Saw.IsSawActivated : !Touch.CanHurt(Base.Caster, target)))
            return;

        if (Saw.IsSawActivated)
        {
            Impact(null);
            return;
        }

        Saw.ActiveSaw();
        if (target != null)
            Messenger.Broadcast(EventKey.OnBulletImpact, Base, target);
    }
}
