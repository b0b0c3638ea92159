namespace Game.Meta;

/// <summary>The nodes that one account level opens, in the order in which they are bought.</summary>
public sealed class SkillTreeEntity
{
    public int Level => Skills[0].Level;

    public List<SkillTreeStageEntity> Skills { get; } = [];
}
