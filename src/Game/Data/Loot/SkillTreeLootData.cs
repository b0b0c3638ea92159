namespace Game.Data;

/// <summary>The stat that a node of the skill tree raises; the tree applies it, so crediting does nothing.</summary>
public sealed class SkillTreeLootData(StatKey key, StatModifier modifier) : LootData
{
    public StatKey StatKey => key;

    /// <summary>The gain as a share, such as "+0.8%".</summary>
    public string Gain => modifier.ToString("0.#%");

    public override double ValueLoot => 0;

    public string GetDescription() => new AttributeStatModifier(key, modifier).ToString();

    public override List<LootParams> GetAllData() => [new LootParams(ELootType.Stat, CloneData())];

    public override ILootData CloneData() => new SkillTreeLootData(key, modifier);
}
