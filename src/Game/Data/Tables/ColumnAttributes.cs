namespace Game.Data;

/// <summary>Sets the column's name if it differs from the property.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ColumnAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

/// <summary>The column holds a key of another table, or is empty.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class RefersToAttribute<TTable> : RefersToAttribute
    where TTable : DataTable
{
    public override Type Table => typeof(TTable);
}

public abstract class RefersToAttribute : Attribute
{
    public abstract Type Table { get; }
}

/// <summary>The column names a text, picture or template that must exist. The address is built from the cell.</summary>
[AttributeUsage(AttributeTargets.Property, AllowMultiple = true)]
public sealed class NeedsAttribute(ContentKind kind, string address = "{0}") : Attribute
{
    public ContentKind Kind { get; } = kind;

    public string Address { get; } = address;
}

/// <summary>The smallest and the largest number that the column may hold. Without this, a number must not be negative.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class WithinAttribute(double least, double most = double.MaxValue) : Attribute
{
    public double Least { get; } = least;

    public double Most { get; } = most;
}

public enum ContentKind
{
    Text,
    Sprite,
    Template,
    Map,
}
