namespace Game.Data;

/// <summary>The column has another name than the property.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ColumnAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

/// <summary>What stands in the column is a key of another table, or empty.</summary>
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

/// <summary>A text, picture or template that must exist under an address made of the cell.</summary>
[AttributeUsage(AttributeTargets.Property, AllowMultiple = true)]
public sealed class NeedsAttribute(ContentKind kind, string address = "{0}") : Attribute
{
    public ContentKind Kind { get; } = kind;

    public string Address { get; } = address;
}

/// <summary>The column holds a price or an amount, which must not be negative.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class AmountAttribute : Attribute;

public enum ContentKind
{
    Text,
    Sprite,
    Template,
    Map,
}
