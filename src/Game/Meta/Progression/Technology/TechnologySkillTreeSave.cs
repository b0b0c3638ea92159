namespace Game.Meta;

/// <summary>The levels of the technology nodes. A node has an entry exactly when it is unlocked.</summary>
public sealed class TechnologySkillTreeSave
{
    public List<TechSkillSave> Skills { get; set; } = [new TechSkillSave { Id = TechSkillTable.Root }];

    public TechSkillSave? GetSkill(int id) => Skills.Find(skill => skill.Id == id);
}
