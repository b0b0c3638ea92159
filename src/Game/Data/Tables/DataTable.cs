namespace Game.Data;

/// <summary>One table of the game's data: read once, then only looked up.</summary>
public abstract class DataTable
{
    /// <summary>The files that it reads, one after the other; by default the one that is named like the class.</summary>
    public virtual IReadOnlyList<string> Files => [GetType().Name[..^"Table".Length]];

    public abstract int Size { get; }

    internal abstract Type RowType { get; }

    /// <summary>Whether the file is one of <see cref="Files"/> or continues one, as "Enemy.world2" does.</summary>
    public bool Reads(string file) => Files.Contains(file.Split('.')[0]);

    public abstract void Clear();

    /// <summary>Takes in one row. Throws <see cref="TableException"/> when it has no place for it.</summary>
    internal abstract void Add(object row, TableReader reader);

    internal abstract bool HasKey(object key);

    /// <summary>Runs when all tables are read, in their order.</summary>
    protected internal virtual void Link(TableReader reader)
    {
    }

    /// <summary>What only this table knows about good rows; cells and references are checked without it.</summary>
    protected internal virtual void Check(TableCheck check)
    {
    }
}

/// <summary>
/// A table whose rows are its entries: <c>public sealed class ScrapyardTable : DataTable&lt;ERarity, ScrapyardEntity&gt;;</c>
/// The properties of the row are the columns, the first one is the key.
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

    /// <summary>The entry of that key; without one nothing, and 0 where entries are numbers.</summary>
    public TEntry? Get(TKey key) => Dictionary.TryGetValue(key, out TEntry? entry) ? entry : default;

    /// <summary>The entry of a key that the data promises to hold.</summary>
    public TEntry Require(TKey key) => Dictionary.TryGetValue(key, out TEntry? entry)
        ? entry
        : throw new KeyNotFoundException($"{GetType().Name} has no {key}");

    public bool Has(TKey key) => Dictionary.ContainsKey(key);

    public override void Clear() => (Dictionary, rows) = ([], []);

    protected virtual TKey KeyOf(TEntry entry) => (TKey)RowSchema.Of(typeof(TEntry)).KeyOf(entry!);

    internal override void Add(object row, TableReader reader) => Add(KeyOf((TEntry)row), (TEntry)row);

    internal override bool HasKey(object key) => key is TKey own && Has(own);

    /// <summary>Of two entries with one key the first stays.</summary>
    protected void Add(TKey key, TEntry entry)
    {
        if (key is null or "")
            throw new TableException("has no key");
        if (!Dictionary.TryAdd(key, entry))
            throw new TableException($"{key} stands here a second time; the first one counts");
        rows.Add(entry);
    }
}

/// <summary>A table whose entries are put together from rows of another shape, or from several rows.</summary>
public abstract class DataTable<TKey, TEntry, TRow> : DataTable<TKey, TEntry>
    where TKey : notnull
{
    internal sealed override Type RowType => typeof(TRow);

    internal sealed override void Add(object row, TableReader reader) => Add((TRow)row, reader);

    protected abstract void Add(TRow row, TableReader reader);

    /// <summary>The entry of that key, begun with its first row.</summary>
    protected TEntry Group(TKey key)
    {
        if (!Dictionary.TryGetValue(key, out TEntry? entry))
            Add(key, entry = Activator.CreateInstance<TEntry>());
        return entry;
    }
}
