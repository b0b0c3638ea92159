/*
 * Groups the rows by account level and joins the levels into one chain. Add fills the groups, Link
 * builds the chain from them, and Check tests the result, so it needs the links that Link has set.
 */
using Game.Data;

namespace Game.Meta;

/// <summary>The skill tree by account level. The order of the rows is the order of the chain.</summary>
public sealed class SkillTreeTable : DataTable<int, SkillTreeEntity, SkillTreeStageEntity>
{
    public IReadOnlyList<SkillTreeStageEntity> Chain { get; private set; } = [];

    /// <summary>
    /// Uses the index as a list position, which holds because Check requires the indices of a level
    /// to run from 0.
    /// </summary>
    public SkillTreeStageEntity? Find(int level, int index) => Get(level)?.Skills.ElementAtOrDefault(index);

    protected override void Add(SkillTreeStageEntity row, TableReader reader) => Group(row.Level).Skills.Add(row);

    protected internal override void Link(TableReader reader)
    {
        Chain = [.. Rows.SelectMany(static level => level.Skills)];
        for (int i = 1; i < Chain.Count; i++)
            Chain[i].Previous = Chain[i - 1];
        foreach (SkillTreeEntity level in Rows)
            level.Skills[^1].MilestoneEnd = true;
    }

    protected internal override void Check(TableCheck check)
    {
        foreach (SkillTreeEntity level in Rows)
            check.RequireRun(level.Skills, static node => node.Index, first: 0);

        foreach (SkillTreeStageEntity node in Chain)
        {
            check.RequireHeroStat(node, node.Stat);
            // Levels may repeat or skip but not fall: 1, 1, 3 passes, and a 2 after the 3 fails.
            // SkillTreeService.HasNotify relies on this when it stops at the first level out of
            // reach.
            check.Require(node, node.Previous == null ? node.Level == 1 : node.Level >= node.Previous.Level, "levels must rise from 1");
        }
    }
}
