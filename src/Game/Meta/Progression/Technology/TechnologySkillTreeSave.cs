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
    public void UnlockSkill(int id)
    {
        if (HasUnlockSkill(id))
            Logger.Log($"This skill {id} has been unlocked!");
        else
            Skills.Add(new TechSkillSave { Id = id });
    }

    /// <summary>Raises an unlocked node by one level.</summary>
    public void UpgradeSkill(int id)
    {
        if (GetSkill(id) is { } skill)
            skill.CurrentLevel = Math.Max(skill.CurrentLevel, 0) + 1;
        else
            Logger.Log($"This skill {id} hasnot been unlocked!");
    }
}
