using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Game.Data;

/// <summary>The columns of a row class: its public settable properties, in the order of declaration.</summary>
internal sealed class RowSchema
{
    private static readonly ConcurrentDictionary<Type, RowSchema> all = new();

    private readonly bool hasDefaults;

    private RowSchema(Type type)
    {
        Type = type;
        hasDefaults = type.GetConstructor(Type.EmptyTypes) != null;
        Columns = [.. type.GetProperties().Where(property => property.SetMethod is { IsPublic: true }).Select(TableColumn.Of)];
    }

    public Type Type { get; }

    public TableColumn[] Columns { get; }

    public static RowSchema Of(Type type) => all.GetOrAdd(type, static type => new RowSchema(type));

    /// <summary>The name of a row in messages, which is its key.</summary>
    public static string NameOf(object? row) => row == null ? "" : Of(row.GetType()).KeyOf(row)?.ToString() ?? "";

    /// <summary>The first column is the key.</summary>
    public object KeyOf(object row) => Columns[0].Get(row)!;

    public object NewRow()
    {
        if (hasDefaults)
            return Activator.CreateInstance(Type)!;

        // Positional records have no parameterless constructor.
        object row = RuntimeHelpers.GetUninitializedObject(Type);
        foreach (TableColumn column in Columns)
            column.Clear(row);
        return row;
    }
}
