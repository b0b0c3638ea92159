namespace Game.Data;

/// <summary>The numbers of one enemy, for lists and comparisons.</summary>
public sealed record MonsterData
{
    /// <summary>The value at the enemy's first level.</summary>
    public float IHp { get; set; }

    /// <inheritdoc cref="IHp"/>
    public float IDamage { get; set; }

    /// <inheritdoc cref="IHp"/>
    public float IArmor { get; set; }

    public float Hp { get; set; }
    public float Damage { get; set; }
    public float Armor { get; set; }
    public float Speed { get; set; }
    public float CriticalChance { get; set; }
    public float CriticalMul { get; set; }
    public float Evasion { get; set; }
}
