namespace Game.Data;

/// <summary>A table of the game's data. It is read once and never changed.</summary>
public abstract class DataTable
{
    /// <summary>The files that the table reads, in order. By default the one named like the class.</summary>
    public virtual IReadOnlyList<string> Files => [GetType().Name[..^"Table".Length]];

    public abstract int Size { get; }

    internal abstract Type RowType { get; }

    /// <summary>Whether the file is one of <see cref="Files"/> or extends one, such as "Enemy.world2".</summary>
    public bool Reads(string file) => Files.Contains(file.Split('.')[0]);

    public abstract void Clear();

    /// <summary>Adds a row. Throws <see cref="TableException"/> for an invalid row.</summary>
    internal abstract void Add(object row, TableReader reader);

    internal abstract bool HasKey(object key);

    /// <summary>Called in the order of the tables when all of them are read.</summary>
    protected internal virtual void Link(TableReader reader)
    {
    }

    /// <summary>Checks rules that only this table knows. Cells and references are checked without it.</summary>
    protected internal virtual void Check(TableCheck check)
    {
    }
}

/// <summary>
/// A table with one entry per row: <c>public sealed class ScrapyardTable : DataTable&lt;ERarity,
/// ScrapyardEntity&gt;;</c> The row's properties are the columns, and the first one is the key.
/// </summary>
public abstract class DataTable<TKey, TEntry> : DataTable
    where TKey : notnull
{
    private List<TEntry> rows = [];

    public Dictionary<TKey, TEntry> Dictionary { get; private set; } = [];

    /// <summary>All entries in the order of their rows.</summary>
    public IReadOnlyList<TEntry> Rows => rows;

    public override int Size => rows.Count;

    internal override Type RowType => typeof(TEntry);

    /// <summary>The entry with that key, or the default value (null, or 0 for numbers).</summary>
    public TEntry? Get(TKey key) => Dictionary.TryGetValue(key, out TEntry? entry) ? entry : default;

    /// <summary>The entry with that key. Throws when it is missing.</summary>
    public TEntry Require(TKey key) => Dictionary.TryGetValue(key, out TEntry? entry)
        ? entry
        : throw new KeyNotFoundException($"{GetType().Name} has no {key}");

    public bool Has(TKey key) => Dictionary.ContainsKey(key);

    public override void Clear() => (Dictionary, rows) = ([], []);

    protected virtual TKey KeyOf(TEntry entry) => (TKey)RowSchema.Of(typeof(TEntry)).KeyOf(entry!);

    internal override void Add(object row, TableReader reader) => Add(KeyOf((TEntry)row), (TEntry)row);

    internal override bool HasKey(object key) => key is TKey own && Has(own);

    /// <summary>The first of several entries with the same key wins.</summary>
    protected void Add(TKey key, TEntry entry)
    {
        if (key is null or "")
            throw new TableException("has no key");
        if (!Dictionary.TryAdd(key, entry))
            throw new TableException($"{key} stands here a second time; the first one counts");
        rows.Add(entry);
    }
}

/// <summary>A table whose entries are built from rows of another type, or from several rows.</summary>
public abstract class DataTable<TKey, TEntry, TRow> : DataTable<TKey, TEntry>
    where TKey : notnull
{
    internal sealed override Type RowType => typeof(TRow);

    internal sealed override void Add(object row, TableReader reader) => Add((TRow)row, reader);

    protected abstract void Add(TRow row, TableReader reader);

    /// <summary>The entry with that key. It is created by its first row.</summary>
    protected TEntry Group(TKey key)
    {
        if (!Dictionary.TryGetValue(key, out TEntry? entry))
            Add(key, entry = Activator.CreateInstance<TEntry>());
        return entry;
    }
}
