using System.Reflection;

namespace Game.Data;

/// <summary>A property of a row, and how its cells are read.</summary>
internal abstract class TableColumn
{
    public string Name { get; private set; } = "";

    /// <summary>The first column is the key. A row without a valid key is skipped.</summary>
    public bool IsKey { get; private set; }

    public Type? RefersTo => Property.GetCustomAttribute<RefersToAttribute>()?.Table;

    public IEnumerable<NeedsAttribute> Needs => Property.GetCustomAttributes<NeedsAttribute>();

    public WithinAttribute Limits => Property.GetCustomAttribute<WithinAttribute>() ?? new(0);

    protected PropertyInfo Property { get; private set; } = null!;

    public static TableColumn Of(PropertyInfo property, int place)
    {
        Type type = property.PropertyType.IsEnum
            ? typeof(EnumColumn<>).MakeGenericType(property.DeclaringType!)
            : typeof(ValueColumn<,>).MakeGenericType(property.DeclaringType!, property.PropertyType);

        // Without constructor arguments, as they would have to be compiled for each column type.
        var column = (TableColumn)Activator.CreateInstance(type)!;
        column.Property = property;
        column.Name = property.GetCustomAttribute<ColumnAttribute>()?.Name ?? property.Name;
        column.IsKey = place == 0;
        column.Bind();
        return column;
    }

    /// <summary>Returns false for an invalid cell. The property then has its default value.</summary>
    public abstract bool Read(object row, ReadOnlySpan<char> text, RowReader reader);

    public abstract object? Get(object row);

    /// <summary>Sets the value of an empty cell: an empty text or list, or 0.</summary>
    public abstract void Clear(object row);

    protected abstract void Bind();

    protected void ReportWrong(ReadOnlySpan<char> text, object? used, RowReader reader) =>
        reader.Report($"\"{text}\" is no {Property.PropertyType.Name}; {(IsKey ? "the row is left out" : $"{used} is used")}");
}
