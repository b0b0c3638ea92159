using Game.Core;

namespace Game.Battle;

/// <summary>
/// Decides which contacts of a skill object count as hits, pauses between them, and ends the object after the last one.
/// Listeners of <see cref="OnTrigger"/> deal the damage.
/// </summary>
public class InvokeHitByTrigger : Component, ITriggerListener
{
    private readonly List<IHitTriggerAction> hitTriggerActions = [];
    private readonly List<IBeforeDestroyObject> beforeDestroyObject = [];
    private int currentHit;
    private bool isCooling;
    private double cooledAt;
    private double lastCheck;

    /// <summary>Raised for each hit, with the touched collider and its target. Both are null for a hit without contact.</summary>
    public event Action<Collider?, ITarget?>? OnTrigger;

    /// <summary>Raised for each contact while it is ready, before the contact is checked.</summary>
    public event Action<Collider?, ITarget?>? OnTriggerWhenCollideAnything;

    /// <summary>The address of the effect; empty for none.</summary>
    public string VFX_IMPACT { get; init; } = "VFX_BulletImpact";

    /// <summary>Targets on these layers are not hit.</summary>
    public int IgnoreLayerMask { get; init; }

    /// <summary>Only targets count as contacts; walls and the ground are ignored.</summary>
    public bool PassesWalls { get; init; }

    public bool IsFulltimeHit { get; private set; }

    public int MaxHit { get; private set; }

    /// <summary>Seconds without hits after each hit.</summary>
    public float TimeInterval { get; private set; }

    /// <summary>Seconds before the first hit.</summary>
    public float TimeWaitBegin { get; private set; }

    private CharacterObjectBase? Base => field ??= Find<CharacterObjectBase>();

    private bool IsCooling => isCooling = isCooling && Clock.Now < cooledAt - 1e-6;

    /// <summary>A beam or an area hits all targets inside it in the same step, not only the first.</summary>
    private bool IsSameMoment => IsFulltimeHit && lastCheck == Clock.Now;

    public void SetIntervalTime(float time) => TimeInterval = time;

    public void SetTimeWaitForBegin(float time)
    {
        TimeWaitBegin = time;
        Cool(time);
    }

    /// <summary>True removes the hit limit: the object hits for as long as it lives.</summary>
    public void SetIsFullTimeHit(bool isFulltimeHit) => IsFulltimeHit = isFulltimeHit;

    public void SetMaxHit(int maxHit) => MaxHit = maxHit;

    /// <summary>Blocks hits until it is called with false.</summary>
    public void SetCooldown(bool isCooling) => (this.isCooling, cooledAt) = (isCooling, double.PositiveInfinity);

    /// <summary>Makes a hit without contact.</summary>
    public void ActionImmediate()
    {
        Listeners.Call(OnTriggerWhenCollideAnything, null, null);
        TakeHit(Get<Collider>(), null);
    }

    public virtual void OnTriggerBegin(Collider other)
    {
        if ((IsCooling && !IsSameMoment) || !Touch.Counts(other, out ITarget? target) || (target == null && PassesWalls))
            return;

        Listeners.Call(OnTriggerWhenCollideAnything, other, target);
        TakeHit(other, target);
    }

    /// <summary>Targets that were already inside when the pause ended are hit as well; walls are not.</summary>
    public virtual void OnTriggerStay(Collider other)
    {
        bool isReady = !IsCooling && Clock.Now - lastCheck >= TimeInterval - 1e-6;
        if ((isReady || IsSameMoment) && other.Object.FindAbove<ITarget>() is { } target)
            TakeHit(other, target);
    }

    protected override void OnCreated()
    {
        Object.FindAll(hitTriggerActions);
        Object.FindAll(beforeDestroyObject);
    }

    protected override void OnEnabled()
    {
        (lastCheck, currentHit, isCooling) = (double.NegativeInfinity, 0, false);
        Cool(TimeWaitBegin);
    }

    private void Cool(float seconds)
    {
        if (seconds > 0)
            (isCooling, cooledAt) = (true, Clock.Now + seconds);
    }

    private void TakeHit(Collider collider, ITarget? target)
    {
        if (Base?.Caster is not { } caster)
        {
            Object.SetActive(false);
            return;
        }

        if (target != null && (target == caster || caster.AttackHandler?.IsValid(target.GetCharacterType()) != true
            || (1 << collider.Object.Layer & IgnoreLayerMask) != 0))
            return;

        lastCheck = Clock.Now;
        currentHit++;
        bool isLast = !IsFulltimeHit && currentHit >= MaxHit;
        Cool(TimeInterval);

        Listeners.Call(OnTrigger, collider, target);
        for (int i = 0; i < hitTriggerActions.Count; i++)
            hitTriggerActions[i].Action(collider);
        if (VFX_IMPACT != "")
            GameObjectSpawner.Get<EffectAbstract>(VFX_IMPACT).Active(Position);
        if (isLast)
            End(collider);
    }

    private void End(Collider collider)
    {
        OnTrigger = null;
        if (!Object.IsActive)
            return;

        foreach (IBeforeDestroyObject action in beforeDestroyObject)
            action.Action(collider);
        Object.SetActive(false);
    }
}
