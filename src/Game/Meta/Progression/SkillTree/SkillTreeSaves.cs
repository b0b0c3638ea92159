using Game.Data;

namespace Game.Meta;

/// <summary>The bought nodes of the skill tree. A node without an entry is unclaimed, so the table may gain nodes anywhere.</summary>
public sealed class SkillTreeSaves() : BaseDatasave("SkillTree")
{
    public Dictionary<int, SkillTreeLevelSave> Saves { get; set; } = [];

    public bool IsUnlockSkill(int level, int index) => GetSkill(level, index) is { IsClaimed: true };

    public SkillTreeSave? GetSkill(int level, int index)
    {
        if (!Saves.TryGetValue(level, out SkillTreeLevelSave? group))
            return null;

        foreach (SkillTreeSave node in group.Saves)
        {
            if (node.Index == index)
                return node;
        }

        return null;
    }

    public void UnlockSkill(int level, int index)
    {
        Saves.TryAdd(level, new SkillTreeLevelSave { Level = level });
        if (GetSkill(level, index) is not { } node)
            Saves[level].Saves.Add(node = new SkillTreeSave { Level = level, Index = index });

        node.IsClaimed = true;
        Save();
    }
}
