/*
 * Reads, clears and returns one property of a row through typed delegates, while the Cell for the
 * property's type converts the text. TableColumn.Of must set Property before it calls Bind, which
 * creates the cell and setter that Read and Clear need. The getter is only created by the first
 * Get.
 */
namespace Game.Data;

internal sealed class ValueColumn<TRow, TValue> : TableColumn
    where TRow : class
{
    private Cell<TValue> cell = null!;
    private Func<TRow, TValue>? get;
    private Action<TRow, TValue> set = null!;

    public override object? Get(object row) => (get ??= Property.GetMethod!.CreateDelegate<Func<TRow, TValue>>())((TRow)row);

    public override void Clear(object row)
    {
        // There is no reader here, so the cell has to accept empty text without reporting
        // anything.
        cell("", null!, out TValue value);
        set((TRow)row, value);
    }

    public override bool Read(object row, ReadOnlySpan<char> text, RowReader reader)
    {
        try
        {
            bool isGood = cell(text, reader, out TValue value);
            // An empty reward or price keeps what the row class starts with.
            if (value != null)
                set((TRow)row, value);
            if (!isGood)
                ReportWrong(text, value, reader);
            return isGood;
        }
        catch (FormatException error)
        {
            reader.Report($"\"{text}\" is left out: {error.Message}");
            // The cell threw before set ran, so the property keeps what the new row started with.
            return false;
        }
    }

    protected override void Bind()
    {
        cell = (Cell<TValue>)Cell.Of(typeof(TValue));
        set = Property.SetMethod!.CreateDelegate<Action<TRow, TValue>>();
    }
}
