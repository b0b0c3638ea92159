namespace Game.Data;

/// <summary>
/// A column of any enum type. It assigns members as numbers, so that the JIT compiler needs no separate code for
/// each enum at start.
/// </summary>
internal sealed class EnumColumn<TRow> : TableColumn
    where TRow : class
{
    private Func<TRow, int>? get;
    private Action<TRow, int> set = null!;

    public override object? Get(object row)
    {
        get ??= Property.GetMethod!.CreateDelegate<Func<TRow, int>>();
        return Enum.ToObject(Property.PropertyType, get((TRow)row));
    }

    public override void Clear(object row) => set((TRow)row, 0);

    public override bool Read(object row, ReadOnlySpan<char> text, RowReader reader)
    {
        bool isKnown = EnumText.TryParse(Property.PropertyType, text, out int number);
        set((TRow)row, number);
        if (!isKnown)
            ReportWrong(text, Get(row), reader);
        return isKnown;
    }

    protected override void Bind() => set = Property.SetMethod!.CreateDelegate<Action<TRow, int>>();
}
