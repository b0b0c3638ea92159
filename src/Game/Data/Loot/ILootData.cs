namespace Game.Data;

/// <summary>What a reward or a cost is made of: it merges, scales, expands, credits, describes and writes itself.</summary>
public interface ILootData
{
    /// <summary>Lists are shown and credited in ascending order of this.</summary>
    int PriorityLoot { get; }

    double ValueLoot { get; }

    /// <summary>Whether like rewards of one list are summed into this one.</summary>
    bool CanMergeData { get; }

    /// <summary>Adds the other reward to this one if they are the same; otherwise returns false and changes nothing.</summary>
    bool Add(ILootData other);

    /// <summary>Credits one concrete reward. Features call <see cref="Rewards"/> instead.</summary>
    void Loot();

    /// <summary>The concrete rewards that it stands for, with all random parts drawn.</summary>
    List<LootParams> GetAllData();

    ILootData CloneData();

    void Multiply(float factor);

    /// <summary>The loot text that stands for it; empty when it cannot be stored.</summary>
    string GetParams();

    string ToText();
}
