using Game.Data;

namespace Game.Meta;

/// <summary>The steps of each node. Step k leads from level k to level k + 1.</summary>
public sealed class TechSkillDetailTable : DataTable<int, List<TechSkillDetailEntity>, TechSkillDetailEntity>
{
    protected override void Add(TechSkillDetailEntity row, TableReader reader)
    {
        if (row is not { Modifier: not null, Cost: not null })
            throw new TableException("needs a modifier and a cost");

        Group(row.Id).Add(row);
    }

    protected internal override void Check(TableCheck check)
    {
        foreach (List<TechSkillDetailEntity> steps in Rows)
        {
            AttributeStatModifier first = steps[0].Modifier;
            check.RequireHeroStat(steps[0], first.StatKey);
            foreach (TechSkillDetailEntity step in steps)
            {
                check.Require(step, step.Cost.Value >= 0, "the cost is negative");
                check.Require(step, (step.Modifier.StatKey, step.Modifier.Modifier.Type) == (first.StatKey, first.Modifier.Type), "all steps of a node must change the same stat in the same way");
            }
        }
    }
}
