using Game.Data;

namespace Game.Meta;

public sealed class LuckyWheelTable : DataTable<int, LuckyWheelEntity>
{
    /// <summary>As many as the drawing of the wheel has.</summary>
    public const int Fields = 8;

    public LuckyWheelEntity Special => Rows.First(static row => row.IsSpecial);

    /// <summary>Why the wheel cannot be turned; null when it can.</summary>
    public string? Fault =>
        Size != Fields || !Enumerable.Range(0, Fields).All(Has) ? $"the wheel needs the fields 0 to {Fields - 1}"
        : Rows.Count(static row => row.IsSpecial) != 1 ? "exactly one field must be special"
        : null;

    protected internal override void Check(TableCheck check)
    {
        if (Fault is { } fault)
            check.Report(this, fault);
    }
}
