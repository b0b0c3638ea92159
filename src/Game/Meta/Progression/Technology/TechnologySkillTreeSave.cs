namespace Game.Meta;

/// <summary>The levels of the technology nodes. A node has an entry exactly when it is unlocked.</summary>
public sealed class TechnologySkillTreeSave
{
    public List<TechSkillSave> Skills { get; set; } = [new TechSkillSave { Id = TechSkillTable.Root }];

    public TechSkillSave? GetSkill(int id) => Skills.Find(skill => skill.Id == id);

    public bool HasUnlockSkill(int id) => GetSkill(id) != null;

    /// <summary>-1 for a locked node.</summary>
    public int GetLevel(int id) => GetSkill(id)?.CurrentLevel ?? -1;

    /// <summary>Adds a locked node at level 0.</summary>
    public void UnlockSkill(int id) => Skills.Add(new TechSkillSave { Id = id });
}
