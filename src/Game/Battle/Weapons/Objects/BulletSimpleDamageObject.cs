namespace Game.Battle;

/// <summary>Hurts whom it touches, and ends after so many of them.</summary>
public class BulletSimpleDamageObject : CharacterDamageObject
{
    private readonly List<IBeforeDestroyObject> beforeDestroy = [];
    private int currentMaxHit;

    /// <summary>How many it hits before it ends.</summary>
    public int MaxHit { get; private set; } = 1;

    /// <summary>After how many contacts its trigger ends it, walls included; -1 for never.</summary>
    public virtual void SetMaxHit(int maxHit)
    {
        Hit.SetMaxHit(maxHit);
        Hit.SetIsFullTimeHit(maxHit == -1);
    }

    public void SetMaxHitToTarget(int maxHit) => MaxHit = maxHit;

    public override void Play()
    {
        currentMaxHit = 0;
        base.Play();
        Hit.OnTrigger -= OnTriggerHit;
        Hit.OnTrigger += OnTriggerHit;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Object.FindAll(beforeDestroy);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Hit.OnTrigger -= OnTriggerHit;
    }

    protected virtual void OnTriggerHit(Collider? collider, ITarget? target)
    {
        if (target == null || target == Caster || Caster?.AttackHandler?.IsValid(target.GetCharacterType()) != true)
            return;

        currentMaxHit++;
        Impact(target);
        if (currentMaxHit < MaxHit)
            return;

        foreach (IBeforeDestroyObject action in beforeDestroy)
            action.Action(collider!);
        Object.SetActive(false);
    }

    /// <summary>What can be shot down counts as hit, but has no health.</summary>
    protected virtual void Impact(ITarget target)
    {
        if (target.GetCharacterType() != ECharacterType.Object)
            Deal(target, EDamageSource.Weapon);
    }
}
