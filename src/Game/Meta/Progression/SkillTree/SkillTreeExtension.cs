using Game.Data;

namespace Game.Meta;

public static class SkillTreeExtension
{
    /// <summary>The nodes' modifiers, summed for each stat and kind.</summary>
    public static IEnumerable<AttributeStatModifier> MergeSkillTree(this IEnumerable<SkillTreeStageEntity> nodes) => nodes.GroupBy(
        static node => (node.Stat, node.StatMod),
        static (key, alike) => new AttributeStatModifier(key.Stat, new StatModifier(key.StatMod, alike.Sum(static node => node.Value))));

    /// <summary>One entry of the reward pop-up for each node.</summary>
    public static List<LootParams> Merge(this IEnumerable<SkillTreeStageEntity> nodes) =>
        [.. nodes.Select(static node => new LootParams(ELootType.Stat, new SkillTreeLootData(node.Stat, node.Modifier.Modifier)))];
}
