using System.Reflection;

namespace Game.Data;

/// <summary>One property of a row and how its cells are read.</summary>
internal abstract class Column(PropertyInfo property)
{
    public string Name { get; } = property.GetCustomAttribute<ColumnAttribute>()?.Name ?? property.Name;

    /// <summary>The first column of a row is its key: without it, the row has no place.</summary>
    public bool IsKey { get; private set; }

    public Type? RefersTo => property.GetCustomAttribute<RefersToAttribute>()?.Table;

    public IEnumerable<NeedsAttribute> Needs => property.GetCustomAttributes<NeedsAttribute>();

    public static Column Of(PropertyInfo property, int place)
    {
        var column = (Column)Activator.CreateInstance(
            typeof(Column<,>).MakeGenericType(property.DeclaringType!, property.PropertyType), property)!;
        column.IsKey = place == 0;
        return column;
    }

    /// <summary>False when the cell holds something else; the property has its default then.</summary>
    public abstract bool Read(object row, ReadOnlySpan<char> text, TableReader reader);

    public abstract object? Get(object row);

    /// <summary>Gives the property what an empty cell means: no text, no entries, 0.</summary>
    public abstract void Clear(object row);
}

internal sealed class Column<TRow, TValue>(PropertyInfo property) : Column(property)
    where TRow : class
{
    private readonly Cell<TValue> cell = (Cell<TValue>)Cell.Of(typeof(TValue));
    private readonly Func<TRow, TValue> get = property.GetMethod!.CreateDelegate<Func<TRow, TValue>>();
    private readonly Action<TRow, TValue> set = property.SetMethod!.CreateDelegate<Action<TRow, TValue>>();

    public override object? Get(object row) => get((TRow)row);

    public override void Clear(object row)
    {
        cell("", null!, out TValue value);
        set((TRow)row, value);
    }

    public override bool Read(object row, ReadOnlySpan<char> text, TableReader reader)
    {
        try
        {
            bool isGood = cell(text, reader, out TValue value);
            set((TRow)row, value);
            if (!isGood)
                reader.Report($"\"{text}\" is no {typeof(TValue).Name}; {(IsKey ? "the row is left out" : $"{value} is used")}");
            return isGood;
        }
        catch (FormatException error)
        {
            reader.Report($"\"{text}\" is left out: {error.Message}");
            return false;
        }
    }
}
