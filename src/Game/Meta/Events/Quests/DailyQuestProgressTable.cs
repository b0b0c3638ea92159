/*
 * Keeps the chests in the order of their milestones, and checks that a day's quests can pay for
 * the last one.
 */
using Game.Data;

namespace Game.Meta;

public sealed class DailyQuestProgressTable : DataTable<int, DailyQuestProgressEntity>
{
    /// <summary>The medals that open the last chest.</summary>
    public int TotalScore => Size == 0 ? 0 : Rows[^1].Milestone;

    protected internal override void Check(TableCheck check)
    {
        check.RequireRun(Rows, static chest => chest.Id, first: 0);
        // The first milestone must exceed 0 and each later one its predecessor, so TotalScore can
        // take the last row as the highest.
        for (int i = 0; i < Size; i++)
            check.Require(Rows[i], Rows[i].Milestone > (i == 0 ? 0 : Rows[i - 1].Milestone), "the milestones must rise");

        int reachable = check.Tables.Get<DailyQuestTable>().Playable.Sum(static quest => quest.Score);
        if (reachable < TotalScore)
            check.Report(this, $"the last milestone needs {TotalScore} medals, and a day's quests pay {reachable}");
    }
}
