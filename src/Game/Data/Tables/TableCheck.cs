namespace Game.Data;

/// <summary>
/// Finds wrong cells before a player does: it reads all tables, follows every reference, and asks each table for the rules
/// that only it knows.
/// </summary>
public sealed class TableCheck
{
    private readonly TableReader reader;
    private readonly Func<ContentKind, string, bool> exists;

    private TableCheck(DatabaseManager tables, TableReader reader, Func<ContentKind, string, bool> exists)
    {
        Tables = tables;
        this.reader = reader;
        this.exists = exists;
    }

    public DatabaseManager Tables { get; }

    /// <summary>
    /// Reads and checks all tables. Texts, sprites, templates and maps are looked up by <paramref name="exists"/>; kinds of
    /// content that are not there yet answer true. <paramref name="more"/> adds checks that need more than the tables.
    /// </summary>
    public static IReadOnlyList<TableProblem> Run(DatabaseManager tables, TableSource source, Func<ContentKind, string, bool> exists, Action<TableCheck>? more = null)
    {
        TableReader reader = new(tables, source, seed: 1) { Places = new(ReferenceEqualityComparer.Instance) };
        tables.Load(reader);

        TableCheck check = new(tables, reader, exists);
        foreach (object row in reader.Places.Keys)
            check.Follow(row);
        foreach (DataTable table in tables.Databases)
            table.Check(check);
        more?.Invoke(check);
        return reader.Problems;
    }

    /// <summary>Something wrong with the table as a whole.</summary>
    public void Report(DataTable table, string message) => reader.Report(table.Files[0], 0, null, null, message);

    /// <summary>Something wrong with a row that was read.</summary>
    public void Report(object row, string? column, string message)
    {
        (string table, int line) = reader.Places!.GetValueOrDefault(row);
        reader.Report(table, line, row, column, message);
    }

    public void Require(object row, bool isGood, string problem)
    {
        if (!isGood)
            Report(row, null, problem);
    }

    public bool Exists(ContentKind kind, string address) => exists(kind, address);

    /// <summary>A reward or price in a text that is read only later in the game.</summary>
    public void RequireLoot(object row, string column, string text) => Try(row, column, report =>
        RequireNotNegative(row, column, new LootParams(text, new LootReader(Tables.Equipment, static (from, _) => from, report))));

    public void RequireContent(object row, string column, ContentKind kind, string address)
    {
        if (!exists(kind, address))
            Report(row, column, $"there is no {kind} {address}");
    }

    /// <summary>Every reward and price that stands in a loot column of any table, with its place.</summary>
    public IEnumerable<(object Row, string Column, LootParams Loot)> AllLoot() =>
        from row in reader.Places!.Keys
        from column in RowSchema.Of(row.GetType()).Columns
        from loot in ValuesOf(column.Get(row)).OfType<LootParams>()
        select (row, column.Name, loot);

    /// <summary>Rows that are taken by their place must count on without gaps.</summary>
    public void RequireRun<T>(IEnumerable<T> rows, Func<T, int> number, int first)
        where T : class
    {
        foreach (T row in rows)
            Require(row, number(row) == first++, $"{number(row)} stands where {first - 1} should");
    }

    /// <summary>Reads a text that is read only later in the game.</summary>
    public void Try(object row, string column, Action<Action<string>> read)
    {
        try
        {
            read(message => Report(row, column, message));
        }
        catch (FormatException error)
        {
            Report(row, column, error.Message);
        }
    }

    private void Follow(object row)
    {
        foreach (TableColumn column in RowSchema.Of(row.GetType()).Columns)
            foreach (object value in ValuesOf(column.Get(row)))
            {
                if (column.RefersTo is { } type && Tables.Find(type) is { } table && !table.HasKey(value))
                    Report(row, column.Name, $"{value} is not in {table.Files[0]}");
                foreach (NeedsAttribute need in column.Needs)
                    RequireContent(row, column.Name, need.Kind, string.Format(need.Address, value));
                if (column.IsAmount || value is LootParams)
                    RequireNotNegative(row, column.Name, value);
            }
    }

    private void RequireNotNegative(object row, string column, object value)
    {
        if (value is int and < 0 or long and < 0 or float and < 0 or LootParams { Data.ValueLoot: < 0 })
            Report(row, column, $"{value} is negative");
    }

    /// <summary>The entries of a list, or the value itself; an empty text refers to nothing.</summary>
    private static IEnumerable<object> ValuesOf(object? value) => value switch
    {
        null or "" => [],
        string text => [text],
        System.Collections.IEnumerable list => list.Cast<object>(),
        _ => [value],
    };
}
