namespace Game.Data;

/// <summary>Checks all tables: cells, references, and the rules of each table.</summary>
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
    /// Reads and checks all tables. <paramref name="exists"/> looks up texts, sprites, templates and maps.
    /// <paramref name="more"/> adds checks that need more than the tables.
    /// </summary>
    public static IReadOnlyList<TableProblem> Run(DatabaseManager tables, TableSource source, Func<ContentKind, string, bool> exists, Action<TableCheck>? more = null)
    {
        TableReader reader = new(tables, source, seed: 1) { Places = new(ReferenceEqualityComparer.Instance) };
        tables.LoadDatabase(reader);

        TableCheck check = new(tables, reader, exists);
        foreach (object row in reader.Places.Keys)
            check.Follow(row);
        foreach (DataTable table in tables.Databases)
            table.Check(check);
        more?.Invoke(check);
        return reader.Problems;
    }

    /// <summary>Reports a problem with the whole table.</summary>
    public void Report(DataTable table, string message) => reader.Report(table.Files[0], 0, null, null, message);

    /// <summary>Reports a problem with a row.</summary>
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

    /// <summary>Checks a reward or price in a text that is only parsed later in the game.</summary>
    public void RequireLoot(object row, string column, string text) => Try(row, column, report =>
        RequireNotNegative(row, column, new LootParams(text, new LootReader(Tables.Equipment, static (from, _) => from, report))));

    public void RequireContent(object row, string column, ContentKind kind, string address)
    {
        if (!exists(kind, address))
            Report(row, column, $"there is no {kind} {address}");
    }

    /// <summary>All rewards and prices in loot columns, with their positions.</summary>
    public IEnumerable<(object Row, string Column, LootParams Loot)> AllLoot() =>
        from row in reader.Places!.Keys
        from column in RowSchema.Of(row.GetType()).Columns
        from loot in ValuesOf(column.Get(row)).OfType<LootParams>()
        select (row, column.Name, loot);

    /// <summary>Checks that rows which are looked up by number have no gaps.</summary>
    public void RequireRun<T>(IEnumerable<T> rows, Func<T, int> number, int first)
        where T : class
    {
        foreach (T row in rows)
            Require(row, number(row) == first++, $"{number(row)} stands where {first - 1} should");
    }

    /// <summary>Checks a text that is only parsed later in the game.</summary>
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
                if (value is LootParams loot)
                    RequireNotNegative(row, column.Name, loot);
                if (value is int or long or float)
                    RequireWithin(row, column, Convert.ToDouble(value));
            }
    }

    private void RequireNotNegative(object row, string column, LootParams loot)
    {
        if (loot.Data?.ValueLoot < 0)
            Report(row, column, $"{loot} is negative");
    }

    private void RequireWithin(object row, TableColumn column, double value)
    {
        // Floats such as 0.01 lie a little beside the limit of the same name.
        const double tolerance = 1e-6;
        WithinAttribute limits = column.Limits;

        if (!(value >= limits.Least - tolerance && value <= limits.Most + tolerance))
            Report(row, column.Name, limits.Most == double.MaxValue ? $"{value} must be at least {limits.Least}" : $"{value} must be within {limits.Least} and {limits.Most}");
    }

    /// <summary>The entries of a list, or the value itself. An empty text gives nothing.</summary>
    private static IEnumerable<object> ValuesOf(object? value) => value switch
    {
        null or "" => [],
        string text => [text],
        System.Collections.IEnumerable list => list.Cast<object>(),
        _ => [value],
    };
}
