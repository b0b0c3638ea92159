using Game.Data;

namespace Game.Meta;

/// <summary>The days of each login week, by week.</summary>
public sealed class SevenDaysLoginTable : DataTable<int, SevenDaysLoginEventEntity, SevenDaysLoginEntity>
{
    public const int Days = 7;

    /// <summary>The weeks count from 0, and each has each of its days once.</summary>
    public bool IsComplete => Size > 0 && Enumerable.Range(0, Size).All(IsWeekComplete);

    protected override void Add(SevenDaysLoginEntity row, TableReader reader) => Group(row.EventId).RewardDays.Add(row);

    protected internal override void Check(TableCheck check)
    {
        foreach (int week in Enumerable.Range(0, Math.Max(Size, 1)).Where(week => !IsWeekComplete(week)))
            check.Report(this, $"week {week} needs the days 0 to {Days - 1}, each once");
    }

    private bool IsWeekComplete(int week) => Get(week)?.IsComplete == true;
}
