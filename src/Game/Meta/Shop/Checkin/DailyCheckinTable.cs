/*
 * Holds the rewards of the check-in's days and reports a table whose ids do not run from 0, whose
 * size is not seven, or whose day has too many rewards.
 */
using Game.Data;

namespace Game.Meta;

public sealed class DailyCheckinTable : DataTable<int, DailyCheckinEntity>
{
    public const int Days = 7;

    /// <summary>As many as a calendar leaf has room for.</summary>
    public const int MostRewards = 2;

    protected internal override void Check(TableCheck check)
    {
        check.RequireRun(Rows, static day => day.Id, first: 0);
        foreach (DailyCheckinEntity day in Rows)
            check.Require(day, day.Rewards.Count <= MostRewards, $"a day has slots for {MostRewards} rewards");
        if (Size != Days)
            check.Report(this, $"the check-in has {Days} days");
    }
}
