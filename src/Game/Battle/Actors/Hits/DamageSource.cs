using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>One hit. Its damage is a stat, so that cards and passives can change it before it lands.</summary>
public sealed class DamageSource
{
    /// <summary>The position of a hit without a position.</summary>
    public static readonly Vector2 Nowhere = new(-1000, -1000);

    public DamageSource() => Damage = new Stat();

    public DamageSource(ActorBase? attacker, ActorBase? defender, float damage, IDamageDealer? dealer)
    {
        Attacker = attacker;
        Defender = defender;
        Dealer = dealer;
        Damage = new Stat(damage);
    }

    public ActorBase? Attacker { get; set; }
    public ActorBase? Defender { get; set; }

    /// <summary>The object that hit: a weapon, a bullet, an area.</summary>
    public IDamageDealer? Dealer { get; set; }

    public EDamageSource Kind { get; set; }
    public EDamage DamageType { get; set; }
    public Vector2 PosHit { get; set; } = Nowhere;

    /// <summary>Often shared with the dealer; <see cref="ITarget.GetHit"/> works on a copy.</summary>
    public Stat Damage { get; set; }

    public bool IsCrit { get; set; }

    /// <summary>Gets the damage with its modifiers, sets its base.</summary>
    public float Value
    {
        get => Damage.Value;
        set => Damage.BaseValue = value;
    }

    /// <summary>Whether the hit was dodged or stopped by a shield.</summary>
    public bool IsHarmless => DamageType == EDamage.Missed || Value == 0;

    public void AddModifier(StatModifier modifier) => Damage.AddModifier(modifier);

    public void RemoveModifier(StatModifier modifier) => Damage.RemoveModifier(modifier);

    public Color GetColorDmg() => DamageType.GetColor();

    /// <summary>The same hit with a damage of its own; whether it is critical is decided anew.</summary>
    public DamageSource Clone()
    {
        DamageSource clone = new(Attacker, Defender, Damage.BaseValue, Dealer) { DamageType = DamageType, Kind = Kind, PosHit = PosHit };
        for (int i = 0; i < Damage.AttributeModifiers.Count; i++)
            clone.AddModifier(Damage.AttributeModifiers[i].Clone());
        return clone;
    }

    public override string ToString() => $"Attaker:{Attacker?.Object.Name} Target: {Defender?.Object.Name}";
}
