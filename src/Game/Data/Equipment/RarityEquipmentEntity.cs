namespace Game.Data;

/// <summary>What a rarity does to an item: how far it can be raised, and what is added to its main stat.</summary>
public sealed class RarityEquipmentEntity
{
    public ERarity Rarity { get; init; }

    [Within(1)]
    public int MaxLevel { get; init; }

    [Within(0.01)]
    public float BonusStatMul { get; init; }

    /// <summary>Added to the base of items that deal damage.</summary>
    public float DmgBase { get; init; }

    /// <summary>Added to their growth.</summary>
    public float DmgGrown { get; init; }

    /// <summary>Added to the base of all other items.</summary>
    public float HpBase { get; init; }

    /// <summary>Added to their growth.</summary>
    public float HpGrown { get; init; }
}
