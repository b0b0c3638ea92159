using Game.Data;

namespace Game.Meta;

/// <summary>The days of each login week, by week.</summary>
public sealed class SevenDaysLoginTable : DataTable<int, List<SevenDaysLoginEntity>, SevenDaysLoginEntity>
{
    public const int Days = 7;

    /// <summary>The weeks count from 0, and each has each of its days once.</summary>
    public bool IsComplete => Size > 0 && Enumerable.Range(0, Size).All(HasAllDays);

    protected override void Add(SevenDaysLoginEntity row, TableReader reader) => Group(row.EventId).Add(row);

    protected internal override void Check(TableCheck check)
    {
        foreach (int week in Enumerable.Range(0, Math.Max(Size, 1)).Where(week => !HasAllDays(week)))
            check.Report(this, $"week {week} needs the days 0 to {Days - 1}, each once");
    }

    private bool HasAllDays(int week) => Get(week)?.Select(static day => day.Id).Order().SequenceEqual(Enumerable.Range(0, Days)) == true;
}
