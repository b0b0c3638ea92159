/*
 * Holds the milestones and pairs each row with the next to check that targets rise; 10 followed by
 * 10 is reported. The progress bar relies on this, as each piece spans two neighbouring targets.
 */
using Game.Data;

namespace Game.Meta;

public sealed class LuckyWheelCumulativeTable : DataTable<int, LuckyWheelCumulativeEntity>
{
    protected internal override void Check(TableCheck check)
    {
        check.RequireRun(Rows, static row => row.Id, first: 0);
        foreach ((LuckyWheelCumulativeEntity before, LuckyWheelCumulativeEntity row) in Rows.Zip(Rows.Skip(1)))
            check.Require(row, row.Target > before.Target, "the targets must rise");
    }
}
