using Game.Data;

namespace Game.Meta;

/// <summary>One node of the skill tree: one purchase that grants one modifier.</summary>
public sealed class SkillTreeStageEntity
{
    /// <summary>The account level that opens the node.</summary>
    public int Level { get; init; }

    /// <summary>The node's position within its level, from 0.</summary>
    public int Index { get; init; }

    [Needs(ContentKind.Text, "SkillTree/{0}")]
    [Needs(ContentKind.Sprite, "SkillTree/{0}")]
    public StatKey Stat { get; init; }

    public EStatMod StatMod { get; init; }

    [Within(0.0001)]
    public float Value { get; init; }

    public EResource CostType { get; init; }

    [Within(1)]
    public int CostValue { get; init; }

    /// <summary>True for the last node of its level.</summary>
    public bool MilestoneEnd { get; internal set; }

    /// <summary>The node before this one in the chain; null for the head.</summary>
    public SkillTreeStageEntity? Previous { get; internal set; }

    public AttributeStatModifier Modifier => new(Stat, new StatModifier(StatMod, Value));

    public ResourceData Cost => field ??= new ResourceData(CostType, CostValue);
}
