using Game.Core;

namespace Game.Battle;

/// <summary>The base of components that turn the contacts of a bullet into hits.</summary>
public abstract class ImpactHandler : Component, IImpact
{
    private readonly List<ImpactStatusHandler> statuses = [];
    private BulletBase? bulletBase;
    private double startTime;

    /// <summary>Seconds after launch in which contacts are ignored.</summary>
    public float ExplodeDelay { get; init; }

    public string ImpactEffect { get; init; } = "VFX_Enemy2_Impact";

    public BulletBase Base
    {
        get => bulletBase ??= Get<BulletBase>();
        set => bulletBase = value;
    }

    /// <summary>Whether contacts are still ignored.</summary>
    protected bool IgnoresContacts => Clock.Now - startTime < ExplodeDelay;

    public virtual void SetUp(BulletBase bulletBase) => Base = bulletBase;

    public abstract void Impact(ITarget? target);

    public virtual void ForceImpact() => Impact(null);

    public virtual void OnTriggerBegin(Collider other)
    {
        if (!IgnoresContacts && Touch.Counts(other, out ITarget? target))
            Host.Current.GetOrAdd<DeferredImpacts>().Add(this, target);
    }

    protected override void OnCreated() => Object.FindAll(statuses);

    protected override void OnEnabled() => startTime = Clock.Now;

    /// <summary>Applies the bullet's statuses, such as freeze or knock-back, to an actor that was hit.</summary>
    protected void ApplyStatus(ITarget? target)
    {
        if (target is not ActorBase actor || Base.Caster is not { } caster)
            return;

        for (int i = 0; i < statuses.Count; i++)
            statuses[i].Apply(caster, actor, this);
    }
}
