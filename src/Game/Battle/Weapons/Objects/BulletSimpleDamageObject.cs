namespace Game.Battle;

/// <summary>A skill object that damages the targets it touches and ends after a number of hits.</summary>
public class BulletSimpleDamageObject : CharacterDamageObject
{
    private readonly List<IBeforeDestroyObject> beforeDestroy = [];
    private int currentMaxHit;

    /// <summary>Damaged targets before it ends.</summary>
    public int MaxHit { get; private set; } = 1;

    /// <summary>Contacts before its trigger ends it, walls included; -1 for no limit.</summary>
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

    /// <summary>A projectile that can be shot down counts as a hit, but has no health to damage.</summary>
    protected virtual void Impact(ITarget target)
    {
        if (target.GetCharacterType() != ECharacterType.Object)
            Deal(target, EDamageSource.Weapon);
    }
}
