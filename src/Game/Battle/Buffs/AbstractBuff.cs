using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// The base of all buffs: a component on a child of its owner. The hero is hidden while cards are picked, so
/// <see cref="Play"/> must work on a disabled component. Listeners belong in <c>OnEnabled</c>; nothing is given there.
/// </summary>
public abstract class AbstractBuff : Component, IBuff
{
    /// <summary>Sums of table values that differ by less than this count as equal.</summary>
    protected const float Negligible = 0.0001f;

    private ActorBase? caster;

    public EBuff BuffKey => BuffEntity.Type;

    public BuffEntity BuffEntity { get; private set; } = null!;

    public BuffAtrData BuffData { get; private set; } = null!;

    public ActorBase Caster => caster ?? throw new InvalidOperationException($"{GetType().Name} has no owner yet.");

    public bool IsPause { get; set; }

    /// <summary>The values that the buff's table row must have. Checked by the content check and before the first cast.</summary>
    public virtual IReadOnlyList<StatKey> RequiredValues => [];

    /// <summary>Whether the effect of a once-per-run buff has been used.</summary>
    public bool IsSpent => Cards?.IsSpent(BuffKey) == true;

    /// <summary>The current strength of the buff, from 0 to 1. Its looks follow this value.</summary>
    public virtual float Intensity => 1;

    /// <summary>True from <see cref="Initialize"/> to <see cref="Exit"/>.</summary>
    protected bool IsExist { get; private set; }

    /// <summary>1 after the first cast.</summary>
    protected int Stacks => BuffData.Level + 1;

    /// <summary>The cards of the run.</summary>
    protected DungeonBuffData? Cards => (caster?.BuffHandler as BuffHandler)?.Cards;

    public virtual void Initialize(ActorBase caster, BuffEntity entity, int stageStart)
    {
        if (IsExist)
            return;

        this.caster = caster;
        IsExist = true;
        IsPause = false;
        BuffEntity = entity;
        BuffData = new BuffAtrData(entity.Id, entity.Type, stageStart);
    }

    public void BeforePlay() => Caster.Stats.RemoveModifiersFromSource(this);

    public virtual void Play() { }

    void IBuff.OnUpdate(float dt) => OnTick(dt);

    public virtual void Exit()
    {
        IsExist = false;
        Caster.Stats.EndModifiersOf(this);
        Object.Destroy();
    }

    public void LevelUp() => BuffData.LevelUp();

    public float GetValue(StatKey key) => BuffData.GetValueStat(key);

    public StatModifier GetModifier(StatKey key) => BuffData.StatRefer.GetModifier(key);

    public float GetCooldownAbility() => GetValue(StatKey.Cooldown);

    public float GetBaseDamage() => Caster.GetStatValue(StatKey.Dmg);

    /// <summary>The <see cref="RequiredValues"/> that a row lacks.</summary>
    public IEnumerable<StatKey> MissingValues(BuffEntity row) =>
        RequiredValues.Where(key => row.LevelCard.GetValueOrDefault(0)?.Modifiers.Any(value => value.StatKey == key) != true);

    public override string ToString() => caster == null ? GetType().Name : BuffKey.ToString();

    /// <inheritdoc cref="IBuff.OnUpdate"/>
    protected virtual void OnTick(float dt) { }

    protected override void OnDestroyed() => caster?.Stats.RemoveModifiersFromSource(this);

    protected bool IsOwner(ActorBase? actor) => IsExist && actor == caster;

    /// <summary>Adds the current level's modifier to the owner's stat of the same key.</summary>
    protected void AddToOwner(StatKey key) => Caster.Stats.AddModifier(key, GetModifier(key), this);

    /// <summary>The level's <c>Hp</c> share of the owner's maximum health, raised by the owner's healing bonus.</summary>
    protected float GetHealAmount() =>
        (Caster.HealthHandler?.GetMaxHP() ?? 0) * (GetValue(StatKey.Hp) + (Caster.GetStatValue(StatKey.HealMul) - 1));

    /// <summary>Uses up the once-per-run effect. It is saved at once, so a resumed run does not get it back.</summary>
    protected void Spend()
    {
        Cards?.Spend(BuffKey);
        GameController.Instance?.GetSession()?.Save();
    }

    /// <summary>Shows an effect that follows the owner, unless the owner is hidden.</summary>
    protected void ShowEffect(string address)
    {
        if (IsEnabled)
            GameObjectSpawner.Get<EffectAbstract>(address).Active(Caster.GetPosition()).SetParent(Caster.GetTransform());
    }
}
