/*
 * Maps each account level to the experience total at which it begins. PlayerContext passes Rows to
 * ExpHandler, which reads index i as level i + 1.
 */
namespace Game.Data;

/// <summary>The total experience at which each account level begins.</summary>
public sealed class ExpRequireTable : DataTable<int, long, ExpRow>
{
    public override IReadOnlyList<string> Files => ["Exp"];

    protected override void Add(ExpRow row, TableReader reader) => Add(row.Level, row.ExpRequire);

    protected internal override void Check(TableCheck check)
    {
        for (int i = 0; i < Size; i++)
        {
            // Position must match level: Rows[1] has to be the total stored for level 2.
            if (Get(i + 1) != Rows[i])
                check.Report(this, $"level {i + 1} is missing or out of order");
            if (i > 0 && Rows[i] <= Rows[i - 1])
                check.Report(this, $"level {i + 1} needs no more than the one before");
        }
    }
}

public sealed record ExpRow(int Level, long ExpRequire);
