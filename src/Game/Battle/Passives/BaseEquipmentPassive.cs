using Game.Data;

namespace Game.Battle;

/// <summary>
/// The special effect of an equipped item, as a component below its wearer. It can listen to the battle's events from its
/// creation until it is removed.
/// </summary>
public abstract class BaseEquipmentPassive : Component, IPassive
{
    private readonly List<(StatKey Key, StatModifier Modifier)> added = [];
    private ActorBase? caster;

    public ActorBase Caster => caster ?? throw new InvalidOperationException($"{GetType().Name} has no wearer yet.");

    public EquippableItem? ItemEquipment { get; private set; }

    public EEquipment EquipmentType => ItemEquipment?.EquipmentType ?? default;

    public ERarity Rarity => ItemEquipment?.EquipmentRarity ?? ERarity.Common;

    /// <summary>Whether the item has the first of the two rarities that improve passives.</summary>
    protected bool IsEpic => Rarity >= ERarity.Epic;

    /// <summary>Whether the item has the second of these rarities, or a higher one.</summary>
    protected bool IsLegendary => Rarity >= ERarity.Legendary;

    public virtual void SetEquipment(EquippableItem item) => ItemEquipment = item;

    public virtual void Initialize(ActorBase actor) => caster = actor;

    public virtual void Play()
    {
    }

    public virtual void OnUpdate()
    {
    }

    public virtual void Remove()
    {
        foreach ((StatKey key, StatModifier modifier) in added)
            Caster.Stats.RemoveModifier(key, modifier);
        added.Clear();
        Object.Destroy();
    }

    /// <summary>Changes a stat of the wearer until the passive is removed.</summary>
    protected void AddToWearer(StatKey key, StatModifier modifier)
    {
        Caster.Stats.AddModifier(key, modifier, this);
        added.Add((key, modifier));
    }
}
