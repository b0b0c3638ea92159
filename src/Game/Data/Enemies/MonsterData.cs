namespace Game.Data;

/// <summary>The numbers of one enemy, for lists and comparisons.</summary>
public sealed record MonsterData
{
    /// <summary>The value at the enemy's first level.</summary>
    public float InitialHp { get; set; }

    /// <inheritdoc cref="InitialHp"/>
    public float InitialDamage { get; set; }

    /// <inheritdoc cref="InitialHp"/>
    public float InitialArmor { get; set; }

    public float Hp { get; set; }
    public float Damage { get; set; }
    public float Armor { get; set; }
    public float Speed { get; set; }
    public float CriticalChance { get; set; }
    public float CriticalMul { get; set; }
    public float Evasion { get; set; }
}
