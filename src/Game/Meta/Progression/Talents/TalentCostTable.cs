/*
 * Requires price ids to run from 0, because the number of upgrades taken is the key that finds the
 * next price.
 */
using Game.Data;

namespace Game.Meta;

public sealed class TalentCostTable : DataTable<int, TalentCostEntity>
{
    protected internal override void Check(TableCheck check)
    {
        check.RequireRun(Rows, static price => price.Id, first: 0);
        int levels = check.Tables.Get<TalentTable>().Rows.Sum(static talent => talent.MaxLevel);
        // Talents with 5 and 10 levels need 15 prices; spare rows are accepted.
        if (Size < levels)
            check.Report(this, $"the talents have {levels} levels, but there are only {Size} prices");
    }
}
