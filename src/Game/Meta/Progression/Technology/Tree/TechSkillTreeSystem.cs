namespace Game.Meta;

/// <summary>The technology tree as the table and the save describe it. The save follows every upgrade.</summary>
public sealed class TechSkillTreeSystem
{
    private readonly HierarchicalSkillTree tree = new();
    private readonly TechnologySave save;

    public TechSkillTreeSystem(TechSkillTable table, TechnologySave save)
    {
        this.save = save;
        foreach (TechSkillEntity row in table.Rows)
            tree.AddNode(new SkillNode(row.Id, Math.Clamp(save.Tree.GetLevel(row.Id), 0, row.MaxLevel), row.MaxLevel, save.Tree.HasUnlockSkill(row.Id)));

        foreach (TechSkillEntity row in table.Rows)
        {
            GetNode(row.Id).Layer = row.Layer;
            foreach (TechSkillRequireNode required in row.RequiredNode)
                GetNode(row.Id).RequiredNode(GetNode(required.Id), required.Level);
        }

        LookupLayerNodes = [.. table.Rows.GroupBy(static row => row.Layer, row => GetNode(row.Id)).OrderBy(static layer => layer.Key).Select(static layer => layer.ToArray())];

        // A node that the table has gained may require nodes that will never rise again.
        tree.UnlockAvailable();
        SaveUnlocked();
    }

    /// <summary>The nodes of each column, in table order.</summary>
    public IReadOnlyList<IReadOnlyList<SkillNode>> LookupLayerNodes { get; }

    public SkillNode GetNode(int id) => tree.GetNode(id);

    public bool UpgradeNode(int id)
    {
        if (!tree.UpgradeNode(GetNode(id)))
            return false;

        SaveUnlocked();
        save.Tree.UpgradeSkill(id);
        save.Save();
        return true;
    }

    private void SaveUnlocked()
    {
        foreach (SkillNode node in tree.UnlockedNodes.Where(node => !save.Tree.HasUnlockSkill(node.Id)))
        {
            save.Tree.UnlockSkill(node.Id);
            save.Save();
        }
    }
}
